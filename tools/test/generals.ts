import { expect } from "vitest";
import { Label } from "#engine/Label";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { GeneralListPanel } from "#modules/general/list/GeneralListPanel";
import { sendGenerals } from "#sandbox/server/features/generals/changes";
import type { Member } from "#sandbox/server/features/generals/Member";
import { memberOf, membersOf } from "#sandbox/server/features/generals/roster";
import { recordOf } from "#sandbox/server/features/generals/values";
import type { TestGame } from "./TestGame";

export const textOf = (node: SceneNode, path: string) =>
	node.part(path, Label).text;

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

export async function selectGeneral(
	game: TestGame,
	tab: SceneNode,
	id: number,
): Promise<void> {
	tab.all(GeneralListPanel)[0]?.select(app.role.general.getGeneralById(id));
	await game.pass(100);
}

export function expectSameGenerals({ role }: TestGame): void {
	const fields = [
		"level",
		"current_exp",
		"leader",
		"max_soldiers",
		"reincarnation_times",
		"countrol_level",
		"skill_level",
		"train_type",
	] as const;
	const table = (
		generals: readonly Record<"id" | (typeof fields)[number], number>[],
	) =>
		Object.fromEntries(
			generals.map((one) => [one.id, fields.map((field) => one[field])]),
		);
	expect(table(app.role.general.allGenerals)).toEqual(
		table(membersOf(role).map((member) => recordOf(role, member))),
	);
}
