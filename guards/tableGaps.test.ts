import { expect, it, vi } from "vitest";
import { HorseData } from "#cache/stable/HorseData";
import { CampaignTypeEnum } from "#core/enum/CampaignEnum";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";
import { ELDER } from "#sandbox/server/readyRoles";
import { InstanceMap } from "#static_data/InstanceMap";
import { lang } from "#static_data/lang";
import { TestGame } from "../tools/test/TestGame";

it("goes on where an operator's tables lack what others name, and tells what that is", async () => {
	const warn = vi.spyOn(console, "warn").mockReturnValue();
	const game = await TestGame.enter(ELDER);
	const { role, staticData } = app;

	vi.spyOn(InstanceMap.prototype, "getTroopById").mockReturnValue(undefined);
	role.campaign.showCampaign(1, 101);
	await game.pass(1500);
	expect(game.toasts).toContain("此处敌军暂时无法挑战");

	const { campaign, supremacy } = staticData;
	vi.spyOn(campaign, "getCampaignMapNameById").mockReturnValue("");
	role.campaign.enterInstance(2, CampaignTypeEnum.NORMAL);
	await game.pass(1500);
	const told = warn.mock.calls.flat().join("\n");
	expect(told).toMatch(/the troop 101 of the foe 101/);
	expect(told).toMatch(/the map of the campaign 2$/m);

	vi.spyOn(supremacy, "getAllTasks").mockReturnValue([]);
	expect(role.supremacy.isOpen()).toBe(false);
	await game.openTab(MOUDLE_TYPE.MODULE_SUPREMACY);

	vi.spyOn(HorseData.prototype, "getAttrListByStar").mockReturnValue([]);
	const horses = await game.open(V.STABLE_HORSE_VIEW, 1);
	expect(horses.all(Label).map(({ text }) => text)).not.toContainEqual(
		expect.stringContaining("Infinity"),
	);
});

it("ends with an operator's last VIP level", async () => {
	const game = await TestGame.enter(ELDER);
	const { vipConfig } = app.staticData;
	const reached = Object.entries(vipConfig.json).filter(
		([level]) => Number(level) <= app.role.vipLevel,
	);
	Object.assign(vipConfig, { json: Object.fromEntries(reached) });
	const body = (await game.open(V.PAY_VIEW)).need("screen/body");
	const way = body.part("header/way", RichText).text;
	expect(way).toBe(lang("vippay.maxlevel"));
	expect(body.need("rights/btnNext").active).toBe(false);
});
