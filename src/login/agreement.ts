import { clock } from "#engine/clock";
import { localStore } from "#framework/LocalStore";

const ANSWER = "agreement";
const ACCEPTED_ON = "agreement_key2";

/** Names the present day; months count from 0. */
function agreementKey(): string {
	const { date } = clock;
	return `agreement-${date.getFullYear()}-${date.getMonth()}-${date.getDate()}`;
}

/** Whether the player has agreed today. */
export function hasAgreed(): boolean {
	return localStore.get(ACCEPTED_ON) === agreementKey();
}

/** The day counts once the player has accepted, not when he was asked. */
export function acceptAgreement(): void {
	localStore.set(ANSWER, "1");
	localStore.set(ACCEPTED_ON, agreementKey());
}

export function refuseAgreement(): void {
	localStore.set(ANSWER, "0");
}
