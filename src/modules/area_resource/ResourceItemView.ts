/*
 * Shows a single field in a window and carries out what the role may do with it: take, give up,
 * extend, double, patrol or plunder. The server's record of the owner drives it: it is asked for
 * at the start and again later, and its answer redraws texts, buttons and countdowns. Since
 * somebody else can take the field at any moment, the actions compare the owner anew before they
 * send. Taking, giving up, patrolling and plundering end with the window closed, while extending
 * and doubling patch the stored record and keep it open.
 */
import { ColorConfig } from "#core/config/ColorConfig";
import { SeasonEnum } from "#core/enum/BuildEnum";
import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { CDTimeEnum } from "#core/enum/GameEnum";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { DISCOUNT_TYPE, REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { Countdown } from "#core/look/Countdown";
import { colors } from "#core/look/colors";
import { keepAsking } from "#core/view/keepAsking";
import { onTaps } from "#core/view/lookup";
import { PopView } from "#core/view/PopView";
import { SingleRequest } from "#core/view/SingleRequest";
import {
	followLevels,
	listen,
	onNewDay,
	receive,
	receiveOwn,
} from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { asWished } from "#engine/wishes";
import { app } from "#framework/app";
import { calendar } from "#framework/calendar";
import { tierOf } from "#modules/area/maps";
import { Connection, type ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { afterAll } from "#network/Requests";
import { send } from "#network/send";
import {
	DOUBLING_TIER,
	doubling,
	EXTENSION_GOLD,
	EXTENSION_LEVEL,
	FREE_PATROL_VIP,
	holdingHours,
	PATROL_GOLD,
	PLUNDERS_A_DAY,
	yieldAMinute,
} from "#rules/areaRules";
import { lang } from "#static_data/lang";
import { DateTimeUtil } from "#utils/DateTimeUtil";
import { endOfCooldown } from "#utils/endOfCooldown";
import { largePlace } from "#utils/largePlace";
import {
	isResting,
	marchOut,
	SOLDIERS_LEVEL,
	soundAttack,
} from "#utils/marches";
import { picturePath } from "#utils/picturePath";
import { StringUtil } from "#utils/StringUtil";
import { CHANGED, type PaidAction, spend, whileOpen } from "#utils/spend";
import { openTab, toast, warn } from "#utils/ui";
import type { AreaResourceItem } from "./AreaResourceItem";
import { capOf } from "./fieldCaps";

type Owner = ReceivedRecord<typeof P.S_2_C_RES_OWNER_INFO>;

/**
 * The one value of ret that counts as a failure; any other is taken for success.
 */
const NOT_DOUBLED = 1;
const OFFICE_LEVEL = 60;
const PLUNDERED_FOOD = 2;

/**
 * Without charInfo no raid counts as used.
 */
const plundersUsed = () => app.role.charInfo?.plunder_nums ?? 0;

/** A field's yield and owner, and what the role can do with it. */
export class ResourceItemView extends PopView {
	/**
	 * The tapped item belongs to the page, which may be gone before this window is, so its node is
	 * touched later only after a look at isValid.
	 */
	private point!: AreaResourceItem;
	/**
	 * Names the field in the requests; the keys are those that the protocol expects.
	 */
	private place = { area_id: 0, page_id: 0, seq_no: 0 };
	/**
	 * Undefined until the first answer; refresh draws nothing before that.
	 */
	private owner?: Owner;
	/** Seconds until the role may take a field again, as the last answer has told. */
	private cooldown = 0;
	private readonly request = new SingleRequest(this);

	override init(point: AreaResourceItem): void {
		const { areaId, pageId, index } = point;
		this.point = point;
		this.place = { area_id: areaId, page_id: pageId, seq_no: index };
	}

	override onLoad(): void {
		const { node, point } = this;
		node.part("bg/title", Label).text = point.title;
		node.part("bg/scene/field", Sprite).path = largePlace(
			picturePath(point.json.icon),
		);
		// The yield depends on the role's level and on the season, neither of which comes with the
		// owner's record, so both redraw it by themselves.
		followLevels(this, () => this.drawYield());
		listen(this, EventEnum.UPDATE_GAMETIME, () => this.drawYield());
		listen(this, EventEnum.OFFICER_UPDATE, () => this.refresh());
		onNewDay(this, () => this.refresh());
		onTaps(node, {
			btn_1: () => this.occupy(),
			btn_2: () => this.abandon(),
			btn_3: () => this.double(),
			btn_4: () => this.patrol(),
			btn_5: () => this.plunder(),
			add_time: () => this.onAddTime(),
			office: () => openTab(MOUDLE_TYPE.MOUDLE_PROTECT),
		});
		// Once the cooldown for taking fields has been deleted, the attempt starts over from its
		// queries, so that it doesn't judge by the old cooldown.
		listen(this, EventEnum.ON_DELETE_CD_TIME, ({ cd_type }) => {
			if (cd_type === CDTimeEnum.RES_OCCUPY) this.occupy();
		});
		this.receiveAnswers();
	}

	override start(): void {
		this.request.follow(() => this.askForOwner());
		keepAsking(this, () => this.askForOwner());
	}

	private askForOwner(): void {
		send(P.C_2_S_REQUEST_RES_OWNER_INFO, this.place);
	}

	private receiveAnswers(): void {
		receiveOwn(this, P.S_2_C_RES_OWNER_INFO, (owner) => {
			this.owner = owner;
			// Both labels start again from the seconds of this answer, so each query also sets
			// right a countdown that has drifted.
			this.countDown(this.time, owner.keep_time);
			this.countDown(this.protection, owner.plunderCdTime);
			this.refresh();
		});
		receive(this, P.S_2_C_RES_OCCUPANCY_INFO, ({ cdTime }) => {
			this.cooldown = cdTime;
			this.refresh();
		});
		receiveOwn(this, P.S_2_C_PLUNDER_RES_TIME_ADD, ({ use_num, keep_time }) => {
			this.countDown(this.time, keep_time);
			// A use_num above 0 hides the button for more time, as refresh shows it only while the
			// number is 0.
			this.refresh({ add_time_num: use_num });
		});
		receiveOwn(this, P.S_2_C_DOUBLE_RES_PRODUCT, ({ ret }) => {
			if (ret === NOT_DOUBLED)
				return warn(lang("resource.notice.double.error"));
			toast(lang("resource.open.double"));
			// The answer brings no new record, so the flag is set here: the button for doubling
			// gives way to the one for patrolling.
			this.refresh({ plunderFlag: 1 });
		});
		receiveOwn(this, P.S_2_C_PATROL_RES, () => this.disposeSelf());
		receiveOwn(this, P.S_2_C_PLUNDER_RES, (loot) => {
			const kind = loot.resType === PLUNDERED_FOOD ? "Food" : "Coin";
			toast(lang(`resource.plunder.benefit${kind}`) + loot.resBenifit);
			if (this.point.isValid) this.point.onPlundering();
			this.disposeSelf();
		});
	}

	private get time(): Countdown {
		return this.node.part("bg/facts/time/left", Countdown);
	}

	private get protection(): Countdown {
		return this.node.part("bg/facts/protect/left", Countdown);
	}

	private drawYield(): void {
		this.node.part("bg/facts/yield/value", Label).text = this.yieldText;
	}

	/**
	 * The last two digits of the row's ident, less one, are the grade: 203 gives 3 and so grade 2,
	 * and a missing row counts as 1 and gives grade 0. Farmland is told by the minute, silver by
	 * the hour. The hour is multiplied before the fraction is cut off: 2.5 a minute becomes 150,
	 * not 120. In autumn a mark is added behind the number, which itself stays as it is.
	 */
	private get yieldText(): string {
		const { isFarmland, yieldJson } = this.point;
		const grade = ((yieldJson?.ident ?? 1) % 100) - 1;
		const value = yieldAMinute(isFarmland, app.role.level, grade);
		const text = isFarmland
			? `${Math.trunc(value)}/${lang("rider.label.minute")}`
			: `${Math.trunc(60 * value)}/${lang("rider.label.hour")}`;
		return calendar.season === SeasonEnum.AUTUMN ? `${text} X 2` : text;
	}

	/**
	 * The idle text stands there both when no time is left at the start and when the countdown
	 * runs out.
	 */
	private countDown(label: Countdown, seconds: number): void {
		const idle = lang("world.nocityfeature");
		if (seconds > 0) label.run(seconds, { onEnd: () => label.stop(idle) });
		else label.stop(idle);
	}

	/**
	 * Lays the changes over the stored record and draws from the result. Without a record it
	 * returns, because a few changed fields alone would not make a whole owner.
	 */
	private refresh(changes: Partial<Owner> = {}): void {
		if (!this.owner) return;
		this.owner = { ...this.owner, ...changes };
		const { owner_name, lvl, countryId, area_id, plunderFlag, add_time_num } =
			this.owner;
		const { isMine } = this;
		const { role } = app;
		const bg = this.node.need("bg");
		bg.part("facts/owner/value", Label).text = owner_name
			? `${owner_name} Lv${lvl}`
			: lang("resource.local");
		// A countryId of 0 is nobody's country, so such a field is not foreign and may be taken,
		// not plundered.
		const isForeign = countryId !== 0 && countryId !== role.countryId;
		const isDoubled = plunderFlag !== 0;
		// Raids need the same tier, not the same area: a field of another area qualifies if both
		// areas have the same maxLevel.
		const mayPlunder =
			isForeign && isDoubled && tierOf(area_id) === tierOf(role.worldAreaId);
		// Paths under bg and whether each is shown. All are set on every call, so a button that no
		// longer fits disappears when the owner changes.
		const shown = {
			"btns/btn_1": area_id === role.worldAreaId && !isForeign && !isMine,
			"btns/btn_2": isMine,
			"btns/btn_3": isMine && !isDoubled && tierOf(area_id) >= DOUBLING_TIER,
			"btns/btn_4": isMine && isDoubled,
			"btns/btn_5": mayPlunder,
			"facts/time/add_time":
				isMine && role.level >= EXTENSION_LEVEL && !add_time_num,
			"facts/yield/doubled": isDoubled,
		};
		for (const [path, isShown] of Object.entries(shown))
			bg.need(path).active = isShown;
		this.drawLimit(mayPlunder);
		this.drawOfficeTip();
	}

	/** What is left of the places that the role may hold, or of the day's raids. */
	private drawLimit(mayPlunder: boolean): void {
		const { held, cap } = capOf(this.point.isFarmland);
		const [key, used, most] = mayPlunder
			? (["resource.plunderNums", plundersUsed(), PLUNDERS_A_DAY] as const)
			: (["area_resouce_occupy_num", held, cap] as const);
		// Counts what is left, not what is used: 3 of 5 used reads 2/5. If more is held than the
		// cap allows, it reads 0 instead of a negative number.
		this.node.part("bg/limits/count", RichText).text =
			lang(key) +
			StringUtil.rich(`${Math.max(0, most - used)}/${most}`, colors.gain);
	}

	/**
	 * Below OFFICE_LEVEL the button shows the limit in red and can't be pressed. From that level
	 * on it links to the next office, and it vanishes when there is no higher one.
	 */
	private drawOfficeTip(): void {
		const { next } = capOf(this.point.isFarmland);
		const isOpen = app.role.level >= OFFICE_LEVEL;
		const office = this.node.part("bg/limits/office", Button);
		const limit = `(${lang("area_resouce_office_limit")})`;
		const link = `<u>${lang("area_resouce_office_add_tips", next?.name ?? "")}</u>`;
		office.node.active = !isOpen || next !== undefined;
		office.interactable = isOpen;
		this.node.part("bg/limits/office/text", RichText).text = isOpen
			? StringUtil.rich(link, ColorConfig.EQUIP_NAME_YELLOW)
			: StringUtil.rich(limit, ColorConfig.RED);
	}

	/**
	 * Remembers whom the window showed at the tap, then asks for the owner and for the role's
	 * cooldown together. The decision waits until both are answered, because occupyFrom reads both
	 * results from this object. If an answer fails to come or the window is closed meanwhile,
	 * nothing is sent.
	 */
	private occupy(): void {
		this.request.run(() => {
			soundAttack();
			const foe = this.owner?.owner_name ?? "";
			const sent = Connection.get().requests.during(() => {
				this.askForOwner();
				app.role.areaResouce.occupancyReq();
			});
			afterAll(sent, (outcome) => {
				if (outcome !== "answered" || !this.isValid) return;
				asWished(() => this.occupyFrom(foe));
			});
		});
	}

	/**
	 * The first obstacle found decides what the player is told: another owner, the cooldown, the
	 * cap, resting troops. Holding 3 with a cap of 3, the role is told which office allows 4, or
	 * simply refused if there is no higher office. Only when nothing stands in the way does the
	 * march begin.
	 */
	private occupyFrom(foe: string): void {
		const { isFarmland } = this.point;
		const { held, cap, next } = capOf(isFarmland);
		// Somebody else may have taken it meanwhile.
		const isTaken = () => foe !== this.owner?.owner_name;
		if (isTaken()) warn(CHANGED);
		else if (this.cooldown > 0) {
			const left = DateTimeUtil.downTime(this.cooldown);
			warn(lang("newWorld.redland.forceOccupyInCooldown", left));
		} else if (held >= cap && next)
			warn(lang("area_resouce_unlock_official", next.name, cap + 1));
		else if (held >= cap)
			warn(lang(`resource.occupy${isFarmland ? "Farm" : "Silver"}disable`));
		else if (isResting())
			spend(
				whileOpen(this, () => {
					// Runs within spend, which may come back to it after a reload, so the owner is
					// compared again here. A string refuses with that text, an object offers the
					// payment.
					const { MILITARY_CD } = DISCOUNT_TYPE;
					const end = endOfCooldown(CDTimeEnum.MILITARY, MILITARY_CD);
					if (isTaken()) return CHANGED;
					if (typeof end === "string") return end;
					return { ...end, reload: () => this.askForOwner() };
				}),
			);
		else
			marchOut(SOLDIERS_LEVEL, () => {
				// The player has spent time in the march's dialogue, and the record may have been
				// renewed since the check above.
				if (isTaken()) return warn(CHANGED);
				send(P.C_2_S_REQUEST_OOCCUPY_RES, this.place);
				this.leave();
			});
	}

	private get isMine(): boolean {
		return this.owner?.owner_name === app.role.accName;
	}

	/** For what only its owner may do with the field: somebody else may have taken it. */
	private asOwner(action: () => PaidAction): void {
		// Checks the owner when spend calls the function, not when the button is tapped. The
		// target is made of area, page and field, such as 3,1,5, so that a payment still without
		// an answer is recognised from a new window too. It stands behind the spread action and
		// therefore wins over a target given there.
		spend(
			whileOpen(this, () =>
				this.isMine
					? {
							...action(),
							target: Object.values(this.place).join(),
							reload: () => this.askForOwner(),
						}
					: CHANGED,
			),
		);
	}

	private abandon(): void {
		this.asOwner(() => ({
			question: lang("resource.notice.text4"),
			run: () => {
				send(P.C_2_S_REQUEST_ABANDON_RES, this.place);
				this.leave();
			},
		}));
	}

	/** No answer tells whose the field is now, so the page is asked for behind the request. */
	private leave(): void {
		// The page must be asked before this window goes, and only if it still stands.
		if (this.point.isValid) this.point.reloadPage();
		this.disposeSelf();
	}

	private onAddTime(): void {
		this.asOwner(() => ({
			price: EXTENSION_GOLD,
			question: lang("resource.notice.text3", holdingHours(app.role.level)),
			consumeTip: ConsumeTipEnum.RESOURCE_DELAY_TIPS,
			askFirst: true,
			run: () => send(P.C_2_S_PLUNDER_RES_TIME_ADD, this.place),
		}));
	}

	private double(): void {
		// Price and question are worked out inside the function, so they follow the level at the
		// time of the call.
		this.asOwner(() => {
			const { price, question } = doubling(app.role.level);
			return {
				price: { kind: Kind.COIN, amount: price },
				refusal: lang("resource.notice.text1"),
				question: lang(question),
				run: () => send(P.C_2_S_DOUBLE_RES_PRODUCT, this.place),
			};
		});
	}

	/**
	 * From FREE_PATROL_VIP on, the action has neither price nor question; below it, gold is asked
	 * for first.
	 */
	private patrol(): void {
		this.asOwner(() => {
			const run = () => send(P.C_2_S_PATROL_RES, this.place);
			return app.role.vipLevel >= FREE_PATROL_VIP
				? { run }
				: {
						price: PATROL_GOLD,
						refusal: lang("resource.notice.text2"),
						question: lang("resource.notice.patrol"),
						askFirst: true,
						run,
					};
		});
	}

	/**
	 * Goes without asOwner, since the field is somebody else's. The target names the raided owner
	 * instead of the place.
	 */
	private plunder(): void {
		spend(
			whileOpen(this, () => {
				// Reads the running countdown, not the seconds of the last answer, so a protection
				// that has ended in the open window no longer refuses.
				if (this.protection.secondsLeft)
					return lang("resource.cool.plunderTime");
				if (plundersUsed() >= PLUNDERS_A_DAY)
					return lang("resource.over.plunderNums");
				return {
					target: `plundering ${this.owner?.owner_name}`,
					reload: () => this.askForOwner(),
					run: () => send(P.C_2_S_PLUNDER_RES, this.place),
				};
			}),
		);
	}
}

/**
 * Merges the window's type into the shared Views, which ties the view's key to this class for the
 * type checker and does nothing at run time.
 */
declare module "#core/view/Views" {
	interface Views {
		[V.RESOURCE_ITEM_VIEW]: ResourceItemView;
	}
}
