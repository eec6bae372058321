import { expect } from "vitest";
import type { GeneralRecord } from "#cache/general/GeneralData";
import { Label } from "#engine/Label";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { GeneralListPanel } from "#modules/general/list/GeneralListPanel";
import { GeneralInfo } from "#network/protocol/general";
import { Formula } from "#rules/Formula";
import { swornEffects } from "#sandbox/server/features/generals/bonds";
import { sendGenerals } from "#sandbox/server/features/generals/changes";
import type { Member } from "#sandbox/server/features/generals/Member";
import { powerOf } from "#sandbox/server/features/generals/power";
import {
	lineUp,
	memberOf,
	membersOf,
	roster,
} from "#sandbox/server/features/generals/roster";
import { recordOf } from "#sandbox/server/features/generals/values";
import { sum } from "#utils/sum";
import type { TestGame } from "./TestGame";

/** Name and skill are those of the skin, which the client looks up; the time of a drill passes on the server. */
const OWN: readonly string[] = ["name_len", "name", "skill_id", "train_time"];
const COMPARED = GeneralInfo.fields.filter(
	(field) => !OWN.includes(field),
) as (keyof GeneralRecord)[];

export const textOf = (node: SceneNode, path: string) =>
	node.part(path, Label).text;

/** Scrolls the tab's list to a general, and returns his row. */
export function rowOf(tab: SceneNode, id: number): SceneNode {
	const list = tab.getBelow(GeneralListPanel)?.svGeneralList;
	const index = app.role.general.allGenerals.findIndex((one) => one.id === id);
	list?.scrollToItem(index);
	const row = list?.rows.get(index);
	if (!row) throw new Error(`general ${id} is not listed`);
	return row.need("general");
}

/** Changes a general on the server, and tells the client. */
export async function amend(
	game: TestGame,
	id: number,
	values: Partial<Member>,
): Promise<Member> {
	const member = Object.assign(memberOf(game.role, id) as Member, values);
	sendGenerals(game.role, member);
	await game.pass(100);
	return member;
}

export const selectGeneral = (game: TestGame, tab: SceneNode, id: number) =>
	game.tap(rowOf(tab, id));

/** The client's own sum and the total that it shows are both the server's. */
export async function expectSamePower(game: TestGame): Promise<void> {
	await game.pass(4000);
	const own = sum(lineUp(game.role), ({ member }) =>
		Formula.computeGeneralPower(member.id),
	);
	expect([own, app.role.fightForce]).toEqual([
		powerOf(game.role),
		powerOf(game.role),
	]);
}

export function expectSameGenerals({ role }: TestGame): void {
	const table = (generals: readonly GeneralRecord[]) =>
		Object.fromEntries(
			generals.map((one) => [
				one.id,
				COMPARED.map((field) => `${field} ${one[field]}`),
			]),
		);
	expect(table(app.role.general.allGenerals)).toEqual(
		table(membersOf(role).map((member) => recordOf(role, member))),
	);
	// He fights the duels of the contests.
	expect(app.role.general.mainGeneralId).toBe(roster.of(role).mainGeneral);
	for (const member of membersOf(role))
		expect(app.role.general.getGeneralById(member.id)?.swornEffects).toEqual(
			swornEffects(role, member),
		);
}
