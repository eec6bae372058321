import { CommonConfig } from "#core/config/CommonConfig";
import { AppointType } from "#core/enum/AppointEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { REWARD_GOODS_TYPE as Kind, QUALITY_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { ItemCell } from "#core/look/ItemCell";
import { listen } from "#core/view/subscriptions";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";
import { COMMON_DRAWING } from "#rules/drawRules";
import { lang } from "#static_data/lang";
import { Goods } from "#utils/Goods";
import { picturePath } from "#utils/picturePath";
import { StringUtil } from "#utils/StringUtil";
import type { PaidAction } from "#utils/spend";
import { openView, warn } from "#utils/ui";
import { AppointPanel } from "./AppointPanel";

const {
	FINAL_APPOINT_FREE_NUM,
	FINAL_APPOINT_LIMIT_LEVEL,
	FINAL_APPOINT_MAX_NUM,
} = CommonConfig;
/** The level that opens the wish on a server with the usual skills. */
const WISH_LEVEL = 230;

/** The draws for tokens or much gold; the wish is an exclusive weapon. */
export class AppointFinal extends AppointPanel {
	protected readonly tier = AppointType.BT_FINAL;
	/** A wish that no table knows. The server has been asked to drop it, once: it may keep to it. */
	private unknownWish = 0;

	override onLoad(): void {
		super.onLoad();
		this.onWish("stand/sup", () => openView(V.APPOINT_FINAL_CHOOSE_POP));
		listen(this, EventEnum.ON_APPIONT_EXWEAPON_GENERAL_CHANGE, () =>
			this.drawWish(),
		);
		this.drawPreview([
			Goods.getCostInfo(Kind.ORANGE_JADE, 0),
			Goods.getCostInfo(Kind.SOULWILL, 0),
			Goods.getCostInfo(Kind.RANDOM_EX_WEAPON, 0),
			Goods.getCostInfo(Kind.EX_DRAWING, COMMON_DRAWING),
		]);
	}

	/** The table names free draws of the other tiers only. */
	protected override get free(): number {
		return FINAL_APPOINT_FREE_NUM - app.role.appoint.buyNum3;
	}

	protected override refresh(): void {
		super.refresh();
		const { appointTimes, isKnown, luckValue } = app.role.appoint;
		const left = Math.max(0, FINAL_APPOINT_MAX_NUM - appointTimes);
		this.node.part("left", RichText).text = isKnown
			? lang("appiont.new.text7") + StringUtil.green(left)
			: "";
		this.drawLuck(luckValue);
		this.drawWish();
	}

	protected override isFree(draws: number): boolean {
		return this.free >= draws;
	}

	/** Free draws and those for a token pass the cap. */
	protected override single(): PaidAction | string {
		const { tokens, appointTimes } = app.role.appoint;
		const passesCap = this.free > 0 || tokens > 0;
		return passesCap || appointTimes < FINAL_APPOINT_MAX_NUM
			? super.single()
			: lang("skill.upgrade.text22");
	}

	protected override appoint(): void {
		if (checkOpen()) super.appoint();
	}

	protected override appointTen(): void {
		if (checkOpen()) super.appointTen();
	}

	private drawWish(): void {
		const { appoint, general, supremacy, level } = app.role;
		const gate = supremacy.isSupremacySkill
			? FINAL_APPOINT_LIMIT_LEVEL
			: WISH_LEVEL;
		const isOpen = level >= gate;
		const family = isOpen ? appoint.familyKey : 0;
		const drawing = family ? general.getWeaponByGeneralId(family) : undefined;
		if (family && !drawing && family !== this.unknownWish) {
			this.unknownWish = family;
			appoint.appointRewardTypeReq(this.tier, 0);
		}
		const stand = this.node.need("stand");
		stand.need("sup").active = isOpen;
		stand.need("closed").active = !isOpen;
		stand.part("gate", RichText).text = isOpen
			? ""
			: StringUtil.richOutLine(
					`许愿：${lang("dailyMission.text", StringUtil.green(gate))}`,
				);
		stand.part("wish", Label).text =
			drawing?.name ?? (isOpen ? "尚未许愿" : "");
		stand.part("box", ItemCell).setFields({
			quality: drawing ? QUALITY_TYPE.QUALITY_7 : 0,
			picture: drawing ? picturePath(drawing.icon) : "images/MenuIcon/lantern",
			state: drawing ? "selected" : "normal",
		});
	}
}

/** The tier is shut while the server allows no purple generals. */
function checkOpen(): boolean {
	const isShut = app.role.purpleGeneralStatus;
	if (isShut) warn(lang("button.unstart"));
	return !isShut;
}
