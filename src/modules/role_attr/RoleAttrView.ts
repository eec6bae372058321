import { ArenaCountry } from "#core/config/ArenaCountry";
import { CommonConfig } from "#core/config/CommonConfig";
import { EventEnum } from "#core/enum/EventEnum";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { RoleAccountType, RoleTitleEnum } from "#core/enum/RoleEnum";
import { SUPREMACY_FUNTION_TYPE } from "#core/enum/SupremacyEnum";
import { ViewModule } from "#core/enum/ViewModule";
import { SDKMgr } from "#core/manager/SDKMgr";
import { listen, receive } from "#core/view/hear";
import { PopView } from "#core/view/PopView";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { ProgressBar } from "#engine/ProgressBar";
import type { SceneNode } from "#engine/SceneNode";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { Connection, type ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { Formula } from "#utils/Formula";

type Titles = ReceivedRecord<typeof P.S_2_C_MASTER_TITLE_INFO>;

/** The nodes of the titles, the place that earns each, and whether the picture tells that place. */
const TITLES = [
	["officer", RoleTitleEnum.OFFICER, "officer", true],
	["athletics", RoleTitleEnum.ATHLETICS_RANK, "athletics_rank", true],
	["tournament", RoleTitleEnum.TOURNAMENT_RANK, "tournament_rank", false],
] as const;
const LAST_PLACE = 3;

/** The player's own card: who he is, what he has earned, and the ways to all that concerns him. */
export class RoleAttrView extends PopView {
	/** Pictures of the first, second and third place. */
	_ranks: readonly string[] = [];
	private titles: Titles | undefined;

	override start(): void {
		const { accName, countryId, level, master } = app.role;
		this.write("name", accName);
		this.write("level", level);
		this.part("country", Sprite).path = ArenaCountry.getCountryFlag(countryId);
		this.part("head/picture", Sprite).path =
			Formula.generalIcon(
				master.imgType as Parameters<typeof Formula.generalIcon>[0],
				master.imgId,
			) ?? "";
		this.bindWays();
		this.openBoxes();
		this.drawTitles();
		this.drawOffice();
		listen(this, EventEnum.UPDATE_MASTER_ALL_INFO, () => this.drawLord());
		listen(this, EventEnum.OFFICER_UPDATE, () => this.drawOffice());
		receive(this, P.S_2_C_MASTER_TITLE_INFO, (titles) => {
			this.titles = titles;
			this.drawTitles();
		});
		Connection.get().send(P.C_2_S_MASTER_LOAD_ALL_INFO, {});
		Connection.get().send(P.C_2_S_MASTER_TITLE_INFO, {});
	}

	// Ways

	private bindWays(): void {
		const { pay, level } = app.role;
		const V = ViewModule;
		this.offer("head", true, () => {
			app.ui.show(V.ROLE_ATTR_AVATAR_VIEW);
			this.disposeSelf();
		});
		this.offer("btn_rename", level >= CommonConfig.CHANGE_NAME_OPEN_LEVEL, () =>
			app.ui.show(V.ROLE_CHANGE_NAME),
		);
		this.offer("ways/btn_system", true, () => app.ui.show(V.SETTING_VIEW));
		this.offer("ways/btn_recharge", pay.getCanPay(), () =>
			app.ui.show(V.PAY_VIEW),
		);
		this.offer("ways/btn_gift", true, () =>
			app.ui.show(V.ROLE_ATTR_GIFT_BOX_VIEW),
		);
		this.offer("ways/btn_service", true, () =>
			app.ui.show(V.CUSTOMERSERVICECIEW),
		);
		this.offer("ways/btn_account", SDKMgr.instance.hasOnekeyRegister(), () =>
			app.ui.show(
				V.ROLE_ACCOUNT_VIEW,
				null,
				null,
				RoleAccountType.AccountUpgrade,
			),
		);
		this.offer("lord/open/btn_skills", true, openSkills);
	}

	private offer(path: string, shown: boolean, action: () => void): void {
		const button = this.part(path, Button);
		button.node.active = shown;
		button.onClick(action);
	}

	// The lord and his office

	private openBoxes(): void {
		const { supremacy, level } = app.role;
		const { MAIN_CITY_LEVEL } = SUPREMACY_FUNTION_TYPE;
		this.open("lord", supremacy.isFunctionOpen(MAIN_CITY_LEVEL, false));
		this.open("office", level >= CommonConfig.OFFICE_OPEN_LEVEL);
	}

	private open(box: string, isOpen: boolean): void {
		this.at(`${box}/open`).active = isOpen;
		this.at(`${box}/closed`).active = !isOpen;
	}

	private drawLord(): void {
		const { masterInfo, isRedPoint } = app.role.master;
		if (!masterInfo) return;
		const { exp, master_level } = masterInfo;
		this.write("lord/open/level", master_level);
		this.part("lord/open/exp", ProgressBar).show(
			exp,
			Formula.getMasterTotalExp(master_level),
		);
		this.at("lord/open/btn_skills/red_point").active = isRedPoint;
	}

	private drawOffice(): void {
		const exp = app.role.prestigeInfo?.exp ?? 0;
		const officer = app.staticData.prestigeConfig.getOfficerByExp(exp);
		this.write("office/open/name", officer?.name ?? "");
	}

	// Titles

	private drawTitles(): void {
		const { titles } = this;
		for (const [name, title, field, tellsPlace] of TITLES) {
			const button = this.part(`titles/${name}`, Button);
			const place = titles?.[field] ?? 0;
			button.node.active = place > 0 && place <= LAST_PLACE;
			if (tellsPlace)
				button.node.part("picture", Sprite).path = this._ranks[place - 1] ?? "";
			button.node.need("selected").active = titles?.select === title;
			button.onClick(() => this.choose(title));
		}
		this.at("titles").active = TITLES.some(
			([name]) => this.at(`titles/${name}`).active,
		);
	}

	/** The server takes it as it is, so it shows at once. */
	private choose(title: RoleTitleEnum): void {
		if (!this.titles) return;
		Connection.get().send(P.C_2_S_MASTER_TITLE_SELECT, { title });
		this.titles.select = title;
		this.drawTitles();
	}

	private at(path: string): SceneNode {
		return this.node.need(`bg/${path}`);
	}

	private part: SceneNode["part"] = (path, type) =>
		this.node.part(`bg/${path}`, type);

	private write(path: string, text: string | number): void {
		this.part(path, Label).text = text;
	}
}

const openSkills = () => app.ui.showMoudle(MOUDLE_TYPE.MOUDLE_MASTER_ATTACK);
