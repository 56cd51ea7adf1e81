/** Pictures of the loading bar and the prompt. They stay as long as the program runs. */
export const COMMON_ATLAS = 'login/res/atlas1/comp2.json';
export const LOGIN_ATLAS = 'login/res/atlas1/selectService.json';
export const ROLE_ATLAS = 'login/res/atlas1/createRole1.json';
/** Behind the whole role page. */
export const ROLE_PICTURE = 'login/res/createRole1/createRoleBg1.jpg';
