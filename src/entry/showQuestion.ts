import { stage } from '#engine';
import { GameGlobal } from '#launch/GameGlobal';
import { askPlayer } from '#platform/miniDialogs';
import { Prompt } from './Prompt';
import { showPageNotice } from './pageNotice';
import type { Choice, Question } from './Question';

type Answer = (choice: Choice) => void;

/** Nothing in a parsed document runs or loads. */
const plainText = (html: string) => new DOMParser().parseFromString(html, 'text/html').body.textContent ?? '';

function showOnStage(question: Question, answer: Answer): () => void {
  const prompt = stage.addChild(new Prompt(question)).on('answer', question, answer);
  prompt.on('link', question, question.raise, ['link']);
  return () => prompt.destroy();
}

function showInPage({ text, yesLabel, noLabel }: Question, answer: Answer): () => void {
  const buttons = [{ label: yesLabel, run: () => answer('yes') }];
  if (noLabel) buttons.push({ label: noLabel, run: () => answer('no') });
  return showPageNotice(plainText(text), buttons);
}

function showInPlatform({ text, yesLabel, noLabel }: Question, answer: Answer): () => void {
  const refusal = noLabel && { cancelText: noLabel };
  void askPlayer(text, { confirmText: yesLabel, ...refusal }).then(agrees => answer(agrees ? 'yes' : 'no'));
  return () => {};
}

/** Shows one question, and gives what takes it away. Before there is a loading bar, the page speaks for the game, or the platform of a mini-game. */
export function showQuestion(question: Question, answer: Answer): () => void {
  if (GameGlobal.loadBar) return showOnStage(question, answer);
  return GameGlobal.onMiniGame ? showInPlatform(question, answer) : showInPage(question, answer);
}
