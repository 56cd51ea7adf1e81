/** Where errors go that a listener, timer or deferred call threw: the frame goes on without it. */
let receive: (fault: unknown) => void = fault => console.error(fault);

export function reportFault(fault: unknown): void {
  receive(fault);
}

/** Replaces the receiver of faults, for instance by one that shows an alert. */
export function onFault(receiver: (fault: unknown) => void): void {
  receive = receiver;
}

/** Calls what others gave us, so that its error stops nothing here. */
export function attempt(run: () => void): void {
  try {
    run();
  } catch (fault) {
    reportFault(fault);
  }
}
