import { vi } from "vitest";
import { AutoFightNews } from "#cache/new_world/AutoFight";
import { CountryWarStateEnum as War } from "#core/enum/NewWorldEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { clock } from "#engine/clock";
import { app } from "#framework/app";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { Dice } from "#sandbox/Dice";
import { armies } from "#sandbox/server/features/season/armies";
import { isFighting, warPhases } from "#sandbox/server/features/season/cycle";
import {
	citiesOf,
	cityOf,
	isContestable,
} from "#sandbox/server/features/season/realm";
import { ELDER } from "#sandbox/server/readyRoles";
import { lang } from "#static_data/lang";
import { TestGame } from "../../tools/test/TestGame";

/** Seconds for which an army may stand about without a word. */
const LONGEST_REST = 60;
const { GOES_ON, ...WAITING } = AutoFightNews;

/** A country war that is left to auto-fight. It notes all that a player would complain about. */
export class AutoWar {
	readonly complaints: string[] = [];
	/** The army's attacks. */
	attacks = 0;

	/** Why attacks were refused in this war. */
	private readonly refusals = new Set<string>();
	private seconds = 0;
	/** Since the army's last deed: how long it has stood, what it was like then, and what was told. */
	private rested = 0;
	private before = { place: "", rest: 0 };
	private told: string[] = [];

	private constructor(readonly game: TestGame) {}

	/** A lord of this country enters the season map. The same seed does the same again. */
	static async enter(country: number, seed: number): Promise<AutoWar> {
		const chance = new Dice(`chance ${seed}`);
		vi.spyOn(Math, "random").mockImplementation(() => chance.next());
		const war = new AutoWar(await TestGame.enter({ ...ELDER, country }));
		await war.game.logInByPage();
		const { showHyperText } = app.ui;
		vi.spyOn(app.ui, "showHyperText").mockImplementation((text, ...how) => {
			war.told.push(String(text));
			showHyperText.call(app.ui, text, ...how);
		});
		send(P.C_2_S_NEWWORLD_ENTER, {});
		while (!app.ui.getView(V.NEW_WORLD_MENU_VIEW)) await war.game.pass(1000);
		war.watchAttacks();
		return war;
	}

	close(): void {
		vi.restoreAllMocks();
		app.role.newWorld.dispose();
		this.game.close();
	}

	async goTo(state: War): Promise<void> {
		warPhases.goTo(this.game.world.game, state);
		await this.game.pass(700);
		if (state === War.COUNTRY_WAR_FIGHT) this.refusals.clear();
	}

	/** Taps the switch over the map. */
	async switchOn(): Promise<void> {
		const hud = this.game.view(V.NEW_WORLD_MENU_VIEW).node;
		await this.game.tap(hud.need("body/warLeftTopBar/tog"));
		await this.game.confirm();
	}

	/** Taps the switch in the window of the city where the army stands. */
	async switchOnInCity(): Promise<void> {
		const city = app.role.newWorld.getCurCityId();
		const view = await this.game.open(V.NEW_WORLD_COUNTRY_WAR_VIEW, city);
		await this.game.tap(view.need("screen/body/side/orders/auto"));
		await this.game.confirm();
	}

	/** Lets the war go on, and watches the army. */
	async pass(seconds: number): Promise<void> {
		for (let i = 0; i < seconds; i++) {
			await this.game.pass(1000);
			this.seconds++;
			this.watchArmy();
		}
	}

	/** The legion's leader calls everybody into some city near by. */
	gather(): void {
		const { game } = this.game.world;
		const { myCityId } = app.role.newWorld;
		const near = app.staticData.redLandMap.searchCity(myCityId, 3);
		const city = game.dice.pick(
			citiesOf(game).filter(
				(one) => near.includes(one.id) && isContestable(one),
			),
		);
		send(P.C_2_S_NEWWORLD_SETUP_ASSEMBLY_CITY, { city_id: city?.id ?? 0 });
	}

	/** Marches to a neighbour's city and attacks there. */
	async fightByHand(): Promise<void> {
		const { newWorld, countryId } = app.role;
		const target = app.staticData.redLandMap
			.getRoundCitysId(newWorld.myCityId)
			.map((id) => newWorld.getCityInfo(id))
			.find((city) => city.canAttack && city.countryId !== countryId);
		newWorld.autoFight.moveToCity(target?.ident ?? 0);
		await this.pass(20);
		newWorld.reqAttackTeam();
		await this.pass(1);
		newWorld.reqAttack(newWorld.battlePlayerAry[0]?.index ?? 0);
		await this.pass(1);
	}

	async logInAgain(): Promise<void> {
		await this.game.logInAgain();
		this.watchAttacks();
	}

	private watchArmy(): void {
		const { role } = this.game;
		const { from, to, rest, life } = armies.of(role);
		const place = `${from} ${to}`;
		const attacks = rest !== this.before.rest;
		if (attacks) this.attacks++;
		if (attacks || place !== this.before.place || !isFighting(role.game)) {
			this.rested = 0;
			this.told = [];
		}
		this.before = { place, rest };
		const isExplained = [...Object.values(WAITING), lang("bug.other58")].some(
			(reason) => this.told.includes(reason),
		);
		if (++this.rested % LONGEST_REST === 0 && !isExplained)
			this.complain(`stands in ${to} with life ${life}`);
	}

	private watchAttacks(): void {
		const watch = ({ result }: { readonly result: number }) => {
			const reason = result ? this.refusal() : "";
			if (this.refusals.has(reason) || reason === "own city")
				this.complain(`was refused again: ${reason}`);
			if (reason) this.refusals.add(reason);
		};
		for (const id of [
			P.S_2_C_NEWWORLD_ATTACK_ENEMY_TEAM,
			P.S_2_C_NEWWORLD_ATTACK_WALL,
		] as const)
			Connection.get().on(id, watch, "AutoWar");
	}

	/** Why the server refuses an attack now. */
	private refusal(): string {
		const { role } = this.game;
		const { to, end, life, rest } = armies.of(role);
		const city = cityOf(role.game, to);
		const now = clock.serverUTCTime;
		if (!city || !isContestable(city)) return "protected";
		if (end > now) return "on the march";
		if (rest > now) return "resting";
		if (!life) return "beaten";
		return city.country === role.country ? "own city" : "nobody there";
	}

	private complain(what: string): void {
		this.complaints.push(`after ${this.seconds} s the army ${what}`);
	}
}
