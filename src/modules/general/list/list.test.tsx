/*
 * Plays the general list inside a running test game with a veteran role. The first test follows
 * the host's wanted general from the initial selection to the raid request; the second checks that
 * a player's pick survives a reload and falls back once that general is gone.
 */
import { expect, it, vi } from "vitest";
import { HEAD_MODULE_TYPE } from "#core/enum/ItemEnum";
import { needed } from "#core/view/samples";
import { app } from "#framework/app";
import { GiltButton } from "#look/buttons";
import { GeneralListUI } from "#modules/general/list/GeneralListUI";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { VETERAN } from "#sandbox/server/readyRoles";
import { TestGame } from "../../../../tools/test/TestGame";
import { GeneralChoiceList } from "../../../prefabs/modules/general/com/GeneralListPanel";

it("selects the general whom its host wants, and sends him to a raid once that was asked for", async () => {
	const game = await TestGame.enter(VETERAN);
	const { general } = app.role;
	// The last general, since the first one is selected by default and would prove nothing.
	const wanted = general.allGenerals.at(-1);
	const show = async () => {
		const list = game.screen.show(
			<GeneralChoiceList
				moduleType={HEAD_MODULE_TYPE.GENERAL_BEAUTY_AUTO_SET}
				scrollGeneralId={wanted?.id}
			>
				<GiltButton name="btnSure" y={-260} />
			</GeneralChoiceList>,
		);
		await game.pass(100);
		return list;
	};

	// Must be set before the list starts, because start reads the flag to show the button and then
	// clears it.
	general.openFromBattle = true;
	const list = await show();
	expect(list.get(GeneralListUI)?.selected).toBe(wanted);
	// This list keeps its own selection and leaves the one shared by the general window alone.
	expect(general.selGeneralId).toBe(0);
	await game.tap(list.need("btnSure"));
	// The question outlives the list, so confirming must work without it.
	list.destroy();
	// The first send is swallowed, so the request is recorded but doesn't go out.
	const send = vi
		.spyOn(Connection.get(), "send")
		.mockReturnValueOnce(undefined);
	await game.confirm();
	expect(send).toHaveBeenCalledWith(P.C_2_S_CROSSBATTLE_SELECTGENERAL_REQ, {
		generalId: wanted?.id,
	});
	// The flag was used up by the first list, so a second one hides the button.
	expect((await show()).need("btnSure").active).toBe(false);
});

it("keeps the player's own choice when all generals are loaded anew, until that one leaves", async () => {
	const game = await TestGame.enter(VETERAN);
	const [first = 0, second = 0] = app.role.general.allGenerals.map(
		({ id }) => id,
	);
	const list = game.screen
		.show(
			<GeneralChoiceList
				moduleType={HEAD_MODULE_TYPE.GENERAL_BEAUTY_AUTO_SET}
				scrollGeneralId={first}
			/>,
		)
		.ensure(GeneralListUI);
	await game.pass(100);
	// Row 1 is the second general, unlike the one whom the host wanted.
	await game.tap(needed(list.svGeneralList.rows.get(1)));
	// One day in milliseconds.
	await game.skip(86_400_000);
	expect(list.selected?.id).toBe(second);
	game.role.send(P.S_2_C_DISMISSGENERAL_RES, { res: 0, general_id: second });
	await game.pass(100);
	// The dismissed general's id finds nobody any more, so pick falls back to the first of the
	// roster.
	expect(list.selected?.id).toBe(first);
});
