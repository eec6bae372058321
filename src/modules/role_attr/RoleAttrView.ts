/*
 * Shows the player's own card: name, country, level, lord, office and earned titles, with buttons
 * to other windows. start draws what the role already knows, subscribes to changes and then asks
 * the server for the master data and the titles, which fill in their parts when they come. What
 * depends on the level, the ways and the two boxes, is redone through followLevels. The titles are
 * kept in the view, as a choice is marked there without waiting for the server.
 */
import { CountryFlag } from "#core/common/CountryFlag";
import { CommonConfig } from "#core/config/CommonConfig";
import { EventEnum } from "#core/enum/EventEnum";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { RoleAccountType, RoleTitleEnum } from "#core/enum/RoleEnum";
import { SUPREMACY_FUNTION_TYPE } from "#core/enum/SupremacyEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { SDKMgr } from "#core/manager/SDKMgr";
import { PopView } from "#core/view/PopView";
import { followLevels, listen, receive } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { ProgressBar } from "#engine/ProgressBar";
import type { SceneNode } from "#engine/SceneNode";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { Formula } from "#rules/Formula";
import { lang } from "#static_data/lang";
import { openTabIfAllowed, openView } from "#utils/ui";

type Titles = ReceivedRecord<typeof P.S_2_C_MASTER_TITLE_INFO>;

/** The nodes of the titles, the place that earns each, and whether the picture tells that place. */
const TITLES = [
	["officer", RoleTitleEnum.OFFICER, "officer", true],
	["athletics", RoleTitleEnum.ATHLETICS_RANK, "athletics_rank", true],
	["tournament", RoleTitleEnum.TOURNAMENT_RANK, "tournament_rank", false],
] as const;
/**
 * A place beyond the third earns no title: the pictures too are meant for three places.
 */
const LAST_PLACE = 3;

interface Way {
	/**
	 * The path of the button below bg, as the view's own part method takes it.
	 */
	readonly button: string;
	/**
	 * Left out where the way is open to everybody; bindWays then takes it as true.
	 */
	readonly isOffered?: () => boolean;
	readonly open: () => void;
}

/**
 * The conditions are functions, so they are asked at each binding and not when the module loads,
 * before there is a role.
 */
const WAYS: readonly Way[] = [
	{
		button: "btn_rename",
		isOffered: () => app.role.level >= CommonConfig.CHANGE_NAME_OPEN_LEVEL,
		open: () => openView(V.ROLE_CHANGE_NAME),
	},
	{ button: "ways/btn_system", open: () => openView(V.SETTING_VIEW) },
	{
		button: "ways/btn_recharge",
		isOffered: () => app.role.pay.getCanPay(),
		open: () => openView(V.PAY_VIEW),
	},
	{ button: "ways/btn_gift", open: () => openView(V.ROLE_ATTR_GIFT_BOX_VIEW) },
	{ button: "ways/btn_service", open: () => openView(V.CUSTOMERSERVICECIEW) },
	{
		button: "ways/btn_account",
		isOffered: () => SDKMgr.instance.hasOnekeyRegister(),
		open: () => openView(V.ROLE_ACCOUNT_VIEW, RoleAccountType.AccountUpgrade),
	},
	{
		button: "lord/open/btn_skills",
		open: () => openTabIfAllowed(MOUDLE_TYPE.MOUDLE_MASTER_ATTACK),
	},
];

/** The player's own card: who he is, what he has earned, and the ways to all that concerns him. */
export class RoleAttrView extends PopView {
	/** Pictures of the first, second and third place. */
	_ranks: readonly string[] = [];
	/**
	 * Undefined until the server's first answer; until then no title is shown and none can be
	 * chosen.
	 */
	private titles: Titles | undefined;

	override start(): void {
		const { accName, countryId } = app.role;
		this.write("name", accName);
		this.part("country", CountryFlag).country = countryId;
		// A new level can open a way as well as a box, so both are settled again together with the
		// number.
		followLevels(this, () => {
			this.write("level", app.role.level);
			this.bindWays();
			this.openBoxes();
		});
		this.drawTitles();
		this.drawOffice();
		listen(this, EventEnum.UPDATE_MASTER_ALL_INFO, () => this.drawLord());
		listen(this, EventEnum.OFFICER_UPDATE, () => this.drawOffice());
		// The receiver stands before the request is sent, so the answer cannot pass it by.
		receive(this, P.S_2_C_MASTER_TITLE_INFO, (titles) => {
			this.titles = titles;
			this.drawTitles();
		});
		send(P.C_2_S_MASTER_LOAD_ALL_INFO, {});
		send(P.C_2_S_MASTER_TITLE_INFO, {});
	}

	// Ways

	private bindWays(): void {
		// Goes through hidden ways too, because one that is closed now may have to come back at a
		// later level.
		for (const { button, isOffered = () => true, open } of WAYS) {
			const way = this.part(button, Button);
			way.node.active = isOffered();
			way.onClick(open);
		}
		// The card closes behind the portrait window, unlike with the ways above, which leave it
		// open.
		this.part("head", Button).onClick(() => {
			openView(V.ROLE_ATTR_AVATAR_VIEW);
			this.disposeSelf();
		});
	}

	// The lord and his office

	private openBoxes(): void {
		const { supremacy, level } = app.role;
		const { MAIN_CITY_LEVEL } = SUPREMACY_FUNTION_TYPE;
		const { OFFICE_OPEN_LEVEL } = CommonConfig;
		// The lord's box follows the rule for the main city's level, and the level named is the
		// one that rule says is missing; the office goes by a fixed level alone.
		this.open(
			"lord",
			supremacy.isFunctionOpen(MAIN_CITY_LEVEL, false),
			supremacy.missingLevel(MAIN_CITY_LEVEL),
		);
		this.open("office", level >= OFFICE_OPEN_LEVEL, OFFICE_OPEN_LEVEL);
	}

	/** A closed one tells its level, or that it waits for the whole server. */
	private open(box: string, isOpen: boolean, level: number): void {
		this.at(`${box}/open`).active = isOpen;
		this.at(`${box}/closed`).active = !isOpen;
		this.write(
			`${box}/closed/until`,
			level ? lang("dailyMission.text", level) : lang("notice.not.open"),
		);
	}

	private drawLord(): void {
		const { masterInfo, isRedPoint } = app.role.master;
		// The event may come while there is no master data; the box then keeps what it shows.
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
		const { ownOfficer } = app.staticData.prestigeConfig;
		// A player without an office gets an empty line, which also clears the name of one he has
		// lost.
		this.write("office/open/name", ownOfficer?.name ?? "");
	}

	// Titles

	private drawTitles(): void {
		const { titles } = this;
		for (const [name, title, field, tellsPlace] of TITLES) {
			const button = this.part(`titles/${name}`, Button);
			// No titles yet, or no place, both count as 0 and hide the button. Place 2 shows the
			// button with the second picture, _ranks[1]; place 4 hides it again.
			const place = titles?.[field] ?? 0;
			button.node.active = place > 0 && place <= LAST_PLACE;
			// The tournament's button keeps the picture it has, as its place is not told.
			if (tellsPlace)
				button.node.part("picture", Sprite).path = this._ranks[place - 1] ?? "";
			button.node.need("selected").active = titles?.select === title;
			button.onClick(() => this.choose(title));
		}
		// Comes after the loop, since it reads what the loop has set: without a single title the
		// whole strip goes.
		this.at("titles").active = TITLES.some(
			([name]) => this.at(`titles/${name}`).active,
		);
	}

	/** No answer follows. */
	private choose(select: RoleTitleEnum): void {
		if (!this.titles) return;
		send(P.C_2_S_MASTER_TITLE_SELECT, { title: select });
		// The choice is marked here at once, in a copy, so the record that was received stays as
		// it came.
		this.titles = { ...this.titles, select };
		this.drawTitles();
	}

	/**
	 * All paths in this class start below bg, and need is for nodes that have to be there.
	 */
	private at(path: string): SceneNode {
		return this.node.need(`bg/${path}`);
	}

	/**
	 * Typed after the node's own method, so that each call still gives back the component type
	 * asked for.
	 */
	private part: SceneNode["part"] = (path, type) =>
		this.node.part(`bg/${path}`, type);

	private write(path: string, text: string | number): void {
		this.part(path, Label).text = text;
	}
}
