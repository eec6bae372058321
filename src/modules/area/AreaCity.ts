/*
 * Shows one player's city in a pop-up and offers what the role may do with it. The caller passes
 * the entry that the map also holds; its relation to the role, found in init, decides which
 * buttons appear. What the entry knows is drawn at once, while lord, vassals, level and protection
 * wait for the server's answer in cityData, which is asked for again while the pop-up is open. A
 * timer redraws the protection between answers. Conquest and attack pass through local checks,
 * then marchOut and spend, before anything is sent.
 */
import { Avatar } from "#core/common/Avatar";
import { CountryFlag } from "#core/common/CountryFlag";
import { cityPicture, fameOf } from "#core/common/LordCity";
import { CommonConfig } from "#core/config/CommonConfig";
import { isClosed } from "#core/config/closedScreens";
import { EventEnum } from "#core/enum/EventEnum";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { MAIL_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V, ViewShowType } from "#core/enum/ViewModule";
import { AreaCityType as Relation } from "#core/enum/WorldMapEnum";
import { type ButtonKind, PushButton } from "#core/look/PushButton";
import { checkKnown } from "#core/view/checkKnown";
import { keepAsking } from "#core/view/keepAsking";
import { PopView } from "#core/view/PopView";
import { listen, receiveOwn } from "#core/view/subscriptions";
import { clock } from "#engine/clock";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { ATTACK_TIER, CONQUEST_LEVEL, KICK_POST } from "#rules/areaRules";
import { lang } from "#static_data/lang";
import { CommonLogic } from "#utils/CommonLogic";
import { DateTimeUtil } from "#utils/DateTimeUtil";
import { largePlace } from "#utils/largePlace";
import {
	isResting,
	marchOut,
	SOLDIERS_LEVEL,
	soundAttack,
} from "#utils/marches";
import { spend, whileOpen } from "#utils/spend";
import { openTab, openView, shownView, toast, warn } from "#utils/ui";
import { type CityEntry, isOwnCity, lookOf } from "./AreaBuildItem";
import { tierOf } from "./maps";

/**
 * The role's level from which the mail button works: at 79 a tap only warns, at 80 it opens the
 * mail view.
 */
const MAIL_LEVEL = 80;

/** A player's city, and what the role can do with it. */
export class AreaCity extends PopView {
	private entry!: CityEntry;
	private areaId = 0;
	private pageId = 0;
	/**
	 * Stays as it is for every city that init finds neither the role's own nor of its country.
	 */
	private relation: Relation = Relation.ENEMYCITY;
	/**
	 * Undefined until the first answer. Until then the facts stay unfilled, the protection isn't
	 * drawn and a conquest is stopped by checkKnown.
	 */
	private cityData?: ReceivedRecord<typeof P.S_2_C_AREA_ZONE_INFO>;

	override init(entry: CityEntry, areaId: number, pageId: number): void {
		Object.assign(this, { entry, areaId, pageId });
		// The own city is also of the own country, so it has to be tested first, or it would count
		// as an ally's.
		if (isOwnCity(entry)) this.relation = Relation.SELFCITY;
		else if (entry.country_type === app.role.countryId)
			this.relation = Relation.ALLYCITY;
	}

	override onLoad(): void {
		this.node.part("bg/title", Label).text = lang("area.title");
		// The event's data isn't needed here: the map writes changes into the same entry object,
		// so drawing it again is enough.
		listen(this, EventEnum.ON_CITY_INFO_CHANGE, () => this.updateView());
		listen(this, EventEnum.ON_CITY_SKIN_CHANGE, () => this.updateView());
		receiveOwn(this, P.S_2_C_AREA_ZONE_INFO, (record) => {
			this.cityData = record;
			this.updateView();
		});
		receiveOwn(this, P.S_2_C_KICK_PLAYER, () => {
			toast(lang("area.kickPlayer") + lang("superbusiness.showsuccess1"));
			this.disposeSelf();
		});
		// The buttons are chosen once, by the relation that init has set, so init has to run
		// before this.
		this.offerActions();
		this.updateView();
		// The time left is derived from the clock and no message tells of its end, so only a
		// repeated redraw moves the countdown and makes the button ready.
		this.schedule(() => this.drawProtection(), 1);
	}

	override start(): void {
		this.ask();
		// Another player can become the city's lord while the pop-up is open; asking again brings
		// the new name.
		keepAsking(this, () => this.ask());
	}

	private ask(): void {
		send(P.C_2_S_AREA_CITYINFO, {
			world_area_id: this.areaId,
			area_zone_index: this.pageId,
			zone_index: this.entry.seq_no,
			player_name: this.entry.playerName,
		});
	}

	override updateView(): void {
		const { entry, cityData } = this;
		const scene = this.node.need("bg/scene");
		scene.part("city", Sprite).path = largePlace(this.picture);
		// Country 0 has no flag: the node is hidden and CountryFlag is never given a 0.
		scene.need("flag").active = entry.country_type !== 0;
		if (entry.country_type)
			scene.part("flag", CountryFlag).country = entry.country_type;
		scene.part("enemy", Label).text =
			this.relation === Relation.ENEMYCITY ? lang("area.enemy") : "";
		// All above comes from the entry and appears at once; all below needs the server's answer.
		if (!cityData) return;

		const { majesty_name, master_name_infos: vassals } = cityData.master_info;
		const none = lang("world.nocityfeature");
		scene.part("avatar", Avatar).show(cityData.img_type, cityData.img_id);
		this.fact("name", "area.mastername").text = entry.playerName;
		this.fact("level", "area.citylvl").text = cityData.charac_lvl;
		const state = this.fact("state", "area.personStatus");
		const fame = fameOf(entry.attackVal);
		// Where fameOf finds nothing for the attack value, the label keeps what it had.
		if (fame) state.setFields({ text: fame.name, color: fame.color });
		this.fact("owner", "area.owner").text = majesty_name || none;
		// Each name but the last is followed by a separator, so A, B and C give "A、B、C". An empty
		// name adds nothing, so a list that is empty or has only empty names falls back to the
		// text for none.
		this.node.part("bg/vassals/sc_1", Label).text =
			vassals
				.map(({ feudatory_name: name }, i) =>
					name && i < vassals.length - 1 ? `${name}、` : name,
				)
				.join("") || none;
		this.drawProtection();
	}

	private get picture(): string {
		return `${cityPicture(lookOf(this.entry))}_1`;
	}

	/**
	 * Never negative, so callers can use it as a yes or no. With protectedUntil at 1000, a clock
	 * of 940 gives 60 and one of 1005 gives 0.
	 */
	private get protectionLeft(): number {
		return Math.max(0, this.entry.protectedUntil - clock.serverUTCTime);
	}

	/** A protected city refuses attack and conquest; only a tap on it tells why. */
	private drawProtection(): void {
		// The timer also runs before the first answer, when there is no lord to compare with.
		if (!this.cityData) return;
		const left = this.protectionLeft;
		this.fact("protect", "area.protectTime").text = left
			? DateTimeUtil.downTime(left)
			: lang("area.canAttack");
		const { majesty_name } = this.cityData.master_info;
		if (this.relation === Relation.ALLYCITY) {
			// Two different locks: the button is dead if the role is already the city's lord,
			// whereas protection only clears isReady, so that a tap still reaches the action. This
			// runs even where offerActions has left the button hidden.
			this.button(4).setFields({
				interactable: majesty_name !== app.role.accName,
				isReady: !left,
			});
		} else if (this.relation === Relation.ENEMYCITY)
			this.button(3).isReady = !left;
	}

	/**
	 * Writes the title on each call and hands back the value label for the caller to fill.
	 */
	private fact(row: string, titleKey: string): Label {
		const fact = this.node.need("bg/infoLayout").need(row);
		fact.part("title", Label).text = lang(titleKey);
		return fact.part("value", Label);
	}

	private button(number: number): PushButton {
		return this.node.part(`bg/btns/btn_${number}`, PushButton);
	}

	private offerActions(): void {
		const { role } = app;
		// A button's number means something else for each relation: 3 enters the own city, writes
		// to an ally or attacks an enemy. Buttons not offered are left alone, so the layout has to
		// keep them inactive.
		const offer = (
			number: number,
			key: string,
			action: () => void,
			kind: ButtonKind = "patina",
		) => {
			const button = this.button(number).onClick(action);
			button.setFields({ text: lang(key), kind });
			button.node.active = true;
		};
		if (this.relation === Relation.SELFCITY) {
			offer(1, "area.changeShape", () => openView(V.AREA_CITY_CHANGE_SKIN));
			offer(2, "area.changeFlag", () =>
				openView(V.AREA_CITY_CHANGE_FLAG, this.entry.flagName, this.picture),
			);
			offer(3, "area.enter", enterMainCity, "gilt");
			if (!isClosed(MOUDLE_TYPE.MOUDLE_FEUDATORY))
				offer(5, "area.feudatory", () => openTab(MOUDLE_TYPE.MOUDLE_FEUDATORY));
		} else if (this.relation === Relation.ALLYCITY) {
			if (mayKick()) offer(2, "area.kickPlayer", () => this.kick(), "cinnabar");
			offer(3, "area.mail", () => this.mail());
			// An ally can be conquered only in the area where the role itself stands, and from
			// CONQUEST_LEVEL on.
			if (this.areaId === role.worldAreaId && role.level >= CONQUEST_LEVEL)
				offer(4, "area.conquer", () => this.conquer(), "gilt");
		} else if (tierOf(this.areaId) >= ATTACK_TIER)
			offer(3, "area.attack", () => this.attack(), "gilt");
	}

	/**
	 * Only sends. The toast and the closing wait for the S_2_C_KICK_PLAYER handler in onLoad.
	 */
	private kick(): void {
		send(P.C_2_S_KICK_PLAYER, {
			area_id: this.areaId,
			player_name: this.entry.playerName,
		});
	}

	private mail(): void {
		const receiver = { name: this.entry.playerName, title: "" };
		if (app.role.level < MAIL_LEVEL)
			warn(MAIL_LEVEL + lang("tavern.hint.text2"));
		else openView(V.ALL_MAIL_VIEW, MAIL_TYPE.MAIL_TYPE_PLAYER, receiver);
	}

	private conquer(): void {
		if (!checkKnown(this.cityData)) return;
		soundAttack();
		// Runs after the checks and questions, so the protection is read anew at that moment. The
		// pop-up closes without waiting for the result.
		const march = () => {
			app.role.world.conquer(
				{
					area_id: this.areaId,
					page_id: this.pageId,
					seq_no: this.entry.seq_no,
					player_name: this.entry.playerName,
				},
				this.protectionLeft > 0,
			);
			this.disposeSelf();
		};
		if (this.cityData.charac_lvl < CONQUEST_LEVEL)
			warn(lang("area.error.txt01"));
		else if (checkArmy())
			marchOut(CommonConfig.SOLDIER_LIMIT_LEVEL, () =>
				spend(
					whileOpen(this, () => ({
						// Somebody else may have become his lord.
						target: `a city of ${this.cityData?.master_info.majesty_name}`,
						// A new answer replaces cityData, from which the target's text is built.
						reload: () => this.ask(),
						run: march,
					})),
				),
			);
	}

	private attack(): void {
		const { playerName: attacked_name } = this.entry;
		// This can be called long after the tap, so it does nothing once the pop-up is gone.
		const march = () => {
			if (this.isValid)
				app.role.battle.fightOnce(() =>
					send(P.C_2_S_REQUEST_BATLE_PVP, { attacked_name }),
				);
		};
		// Compares tiers, not areas: an enemy in another area can be attacked if that area has the
		// tier of the role's own.
		const marchInTier = () => {
			if (tierOf(this.areaId) === tierOf(app.role.worldAreaId)) march();
			else warn(lang("area.extra.text_1"));
		};
		const offer = whileOpen(this, () => ({
			target: attacked_name,
			run: marchInTier,
		}));
		// Protection comes first, so that a role without orders isn't led to buy one for a city it
		// can't attack yet.
		if (this.protectionLeft) warn(lang("area.protectTime"));
		else if (checkArmy()) marchOut(SOLDIERS_LEVEL, () => spend(offer), march);
	}
}

function enterMainCity(): void {
	app.ui.show(V.MAIN_CITY_VIEW, ViewShowType.REPLACE_ALL);
}

/** The heads of the guild that holds the area may. */
function mayKick(): boolean {
	// The holder is known only through the area map, once that is open and has its answer.
	// Positions count from 0 up to and including KICK_POST; a negative one is refused.
	const { cropsId, positionId } = app.role.crops;
	const holder = shownView(V.AREA_MAP_VIEW)?.cityData?.legion_id;
	return holder === cropsId && positionId >= 0 && positionId <= KICK_POST;
}

/** Whether the army has rested and has an order; otherwise tells the player. */
function checkArmy(): boolean {
	// Rest is tested before orders, so a resting army is never asked to buy one. Both refusals
	// fall through to the false below.
	if (isResting()) warn(lang("battle.inCoolTime"));
	else if (app.role.militaryOrder <= 0) CommonLogic.instance.buyOrder();
	else return true;
	return false;
}

/**
 * Ties the view's key to its class for the type checker; it does nothing at run time.
 */
declare module "#core/view/Views" {
	interface Views {
		[V.AREA_CITY_VIEW]: AreaCity;
	}
}
