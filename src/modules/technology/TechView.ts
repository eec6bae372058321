/*
 * Shows the technologies in two groups beside a panel for the selected one, and sends the requests
 * that raise them. Levels change when the server answers: showRise writes the new level into the
 * row's data, redraws, and schedules the next step if a one-key run has levels queued. Thus a run
 * moves from answer to answer, and an empty queue ends it. Rows, selection and queue share the
 * same TechInfo objects, and a newly loaded list has to replace them in all three.
 */
import { TechInfo } from "#cache/Tech";
import { GoodsLine } from "#core/common/GoodsLine";
import { CommonConfig } from "#core/config/CommonConfig";
import { EventEnum } from "#core/enum/EventEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { colors } from "#core/look/colors";
import { Flash } from "#core/look/Flash";
import { PushButton } from "#core/look/PushButton";
import { fixSureAndCancelPos } from "#core/manager/ui/ScreenFit";
import { SingleRequest } from "#core/view/SingleRequest";
import { listen, onGoodsChange, receive } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Button } from "#engine/Button";
import { type Element, instantiate } from "#engine/jsx-runtime";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { techOpenLevel } from "#rules/techRules";
import { lang } from "#static_data/lang";
import { canPay, checkPrice, type GoodsPrice } from "#utils/price";
import { tellOfDelay } from "#utils/refusal";
import { afterQuestions, mostText, priceOfSteps } from "#utils/runs";
import { StringUtil } from "#utils/StringUtil";
import { type PaidAction, spend } from "#utils/spend";
import { sum } from "#utils/sum";
import { toast, warn } from "#utils/ui";
import { TechItemLogic } from "./TechItemLogic";
import { TechRightInfo } from "./TechRightInfo";

const {
	NAVY_TECH_ID,
	ONE_KEY_UPGRADE_TECH_LEVEL: ONE_KEY_LEVEL,
	ONE_KEY_UPGRADE_TECH_VIP_LEVEL: ONE_KEY_VIP,
} = CommonConfig;
/** Seconds between two level-ups of the queue. */
const PAUSE = 0.125;

/** Lists the technologies and raises them, one or all. */
export class TechView extends ViewBase {
	_itemPrefab: Element | null = null;

	/** In the order of the list. */
	private readonly rows = new Map<TechInfo, TechItemLogic>();
	private selected?: TechInfo;
	/** One entry for each level that the one-key button has still to ask for. */
	private queue: TechInfo[] = [];
	/**
	 * The first step of a run goes out through run and the later ones through follow. While one is
	 * pending, the button for a single level only tells of the delay.
	 */
	private readonly request = new SingleRequest(this, () => {
		this.queue = [];
	});

	override onLoad(): void {
		const up = this.node.part("body/RightTechInfo/up_level", Button);
		const all = this.node.part("body/RightTechInfo/one_key_up_level", Button);
		up.onClick(() => this.raiseSelected());
		all.onClick(() => spend(() => this.allLevels()));
		fixSureAndCancelPos(up.node, all.node);
		listen(this, EventEnum.TECH_LOAD_FINISH, (techs) => this.fill(techs));
		onGoodsChange(this, () => this.draw());
		receive(this, P.S_2_C_TECHNOLOGY_INTERSIFY, ({ id, level }) =>
			this.showRise(id, level),
		);
		// The navy has an answer of its own that is read for the level alone, so the id is
		// supplied here.
		receive(this, P.S_2_C_NAVY_LEVEL_UP, ({ level }) =>
			this.showRise(NAVY_TECH_ID, level),
		);
		// What is cached shows at once; a list that loads later replaces it through the event
		// above.
		this.fill(app.role.tech.techs);
		send(P.C_2_S_TECHNOLOGY_LOAD, {});
	}

	/** Or it would go on when the player comes back to the tab. */
	override onDisable(): void {
		this.queue = [];
	}

	/**
	 * Builds the rows anew and carries selection and queue over by techId, because a load may
	 * bring new objects for the same technologies.
	 */
	private fill(techs: ReadonlyMap<number, TechInfo>): void {
		const own = [...techs.values()];
		const formations = own.filter((tech) => tech.checkIsFormation());
		const others = own.filter((tech) => !tech.checkIsFormation());
		// The map is the way to the old nodes, so they are destroyed before it is cleared.
		for (const { node } of this.rows.values()) node.destroy();
		this.rows.clear();
		// The order of adding is also the order of a one-key run: the others first, then the
		// formations. The navy leads the list but is left out of the run.
		this.addRows("content1", [...navy(), ...others]);
		this.addRows("content2", formations);
		const shown = [...this.rows.keys()];
		const present = (old?: TechInfo) =>
			shown.find(({ techId }) => techId === old?.techId);
		// Without an earlier selection, the first loaded technology comes before the navy, which
		// is chosen only if nothing else is there.
		this.selected = present(this.selected) ?? own[0] ?? shown[0];
		// Repeated entries stay and missing ones drop out: [A, A, B] becomes [A, A] on the new
		// objects if B is gone. Old objects would miss the levels that showRise writes, and raise
		// would send an outdated level.
		this.queue = this.queue.flatMap((tech) => present(tech) ?? []);
		this.draw();
	}

	private addRows(group: string, techs: readonly TechInfo[]): void {
		if (!this._itemPrefab) return;
		const list = this.node.need(`body/storeContents/content/${group}`);
		for (const tech of techs) {
			const node = list.addChild(instantiate(this._itemPrefab));
			node.label = `tech${tech.techId}`;
			node.ensure(Button).onClick(() => this.select(tech));
			this.rows.set(tech, node.ensure(TechItemLogic));
		}
	}

	private select(tech: TechInfo): void {
		this.selected = tech;
		this.draw();
	}

	private draw(): void {
		const { node, selected } = this;
		// Compares by identity, which works because fill moves the selection onto the new objects.
		for (const [tech, row] of this.rows) row.show(tech, tech === selected);
		node.need("body/RightTechInfo").active = selected !== undefined;
		if (!selected) return;
		const price = priceOf(selected);
		node.part("body/RightTechInfo", TechRightInfo).init(selected);
		node.part("body/RightTechInfo/cost", GoodsLine).showPrice(price);
		node.part("body/RightTechInfo/up_level", PushButton).isReady =
			canPay(price) && !selected.isMaxLevel;
		node.part("body/RightTechInfo/one_key_up_level", PushButton).isReady =
			mayRaiseAll();
	}

	private raiseSelected(): void {
		const tech = this.selected;
		// The one-key run may be raising the same.
		if (this.request.isPending) tellOfDelay();
		else if (tech) spend(() => nextLevelOf(tech));
	}

	/**
	 * A string is the reason for a refusal, an object the action to offer.
	 */
	private allLevels(): PaidAction | string {
		if (!mayRaiseAll())
			return lang("tech.up.all.tips", ONE_KEY_VIP, ONE_KEY_LEVEL);
		const hint = StringUtil.rich(lang("lk.tech.text8"), colors.gain);
		// With three levels left, a technology adds costAfter(0), costAfter(1) and costAfter(2).
		// The player need not own the whole sum, since the price of each level is checked when its
		// turn comes.
		const amount = sum(this.risingTechs, (tech) =>
			priceOfSteps(tech.levelsLeft, (done) => tech.costAfter(done)),
		);
		const price = { kind: Kind.MILITARY, amount };
		return {
			price,
			isOnlyNamed: true,
			question: `${lang("lk.tech.text7")}\n\n${hint}\n${mostText(price)}`,
			run: () => this.raiseAll(),
		};
	}

	/** Those that the one-key button raises, in their order. */
	private get risingTechs(): TechInfo[] {
		return [...this.rows.keys()].filter(({ isNavyTech }) => !isNavyTech);
	}

	private raiseAll(): void {
		// The question may be answered after the view is gone.
		if (!this.isValid) return;
		// One entry for each missing level: with two left for A and one for B this gives [A, A,
		// B], so A goes out first and [A, B] waits. A negative or fractional levelsLeft would make
		// Array throw.
		const [first, ...rest] = this.risingTechs.flatMap((tech) =>
			Array<TechInfo>(tech.levelsLeft).fill(tech),
		);
		// Emptied here and filled only inside run, so a start that is turned down leaves nothing
		// queued.
		this.queue = [];
		if (!first) warn(lang("tech.uplevel.error1"));
		else if (checkPrice(priceOf(first)))
			this.request.run(() => {
				this.queue = rest;
				this.select(first);
				raise(first);
			});
	}

	/**
	 * Serves single rises and runs alike. An id without a name in the static data loses only the
	 * toast.
	 */
	private showRise(id: number, level: number): void {
		const name = app.staticData.tech.getItemById(id)?.name;
		if (name)
			toast(
				`${lang("lk.tech.text4")}<color=#ffff99>[${name}]</c>${lang("lk.tech.text5")}`,
			);
		// The level must be written before the redraw and the next step, as both take their price
		// from it.
		for (const tech of this.rows.keys())
			if (tech.techId === id) tech.techLevel = level;
		if (this.selected?.techId === id)
			this.node.part("body/RightTechInfo/flash", Flash).play();
		this.draw();
		if (this.queue.length) this.scheduleOnce(this.goOn, PAUSE);
	}

	/**
	 * An arrow field, so that this is still the view when the scheduler calls it.
	 */
	private readonly goOn = () => afterQuestions(() => this.raiseNext(), this);

	private raiseNext(): void {
		// The player may have raised one of them himself meanwhile.
		this.queue = this.queue.filter(({ isMaxLevel }) => !isMaxLevel);
		const tech = this.queue.shift();
		if (!tech) return;
		this.select(tech);
		// The server decides, but it refuses in silence: either warning says why the queue stands still.
		if (checkPrice(priceOf(tech))) this.request.follow(() => raise(tech));
		// Or it would go on with the next level that the player raises himself.
		else {
			this.queue = [];
			raise(tech);
		}
	}
}

const mayRaiseAll = () =>
	app.role.vipLevel >= ONE_KEY_VIP || app.role.level >= ONE_KEY_LEVEL;

/**
 * The navy's level lies on the role and not among the loaded technologies, so an entry is made for
 * it at each fill, once the role's level has opened it.
 */
function navy(): TechInfo[] {
	const row = app.staticData.tech.getItemById(NAVY_TECH_ID);
	const { level, navyLevel } = app.role;
	return row && level >= techOpenLevel(row)
		? [new TechInfo(row, navyLevel)]
		: [];
}

/**
 * The cost is that of the next level at the moment of the call, so it has to be asked for again
 * after a rise.
 */
const priceOf = ({ upCost }: TechInfo): GoodsPrice => ({
	kind: Kind.MILITARY,
	amount: upCost,
	refusal: lang("lk.tech.error2"),
});

function nextLevelOf(tech: TechInfo): PaidAction | string {
	if (tech.isMaxLevel)
		return lang(tech.isNavyTech ? "lk.tech.error6" : "lk.tech.error1");
	return {
		price: priceOf(tech),
		target: tech.techId,
		countsTaps: true,
		run: () => raise(tech),
	};
}

/**
 * Sends the level held now, before the rise; the navy's request carries no fields.
 */
function raise({ isNavyTech, techId: id, techLevel: level }: TechInfo): void {
	// A refusal has no answer.
	const countsTaps = true;
	if (isNavyTech) send(P.C_2_S_NAVY_LEVEL_UP, {}, { countsTaps });
	else send(P.C_2_S_TECHNOLOGY_INTERSIFY, { id, level }, { countsTaps });
}
