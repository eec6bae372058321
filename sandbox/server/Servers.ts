import { SaveFile } from "../SaveFile";
import { emptyGame, Game, type SavedGame } from "./Game";

interface Running {
	readonly game: Game;
	readonly file: SaveFile<SavedGame>;
}

/** The games of all servers. Each begins when it is first asked for, and has a file of its own. */
export class Servers {
	private readonly running = new Map<string, Running>();

	/** Takes over the worlds and players of the servers before. */
	constructor(
		private readonly fileOf: (name: string) => string | undefined,
		before?: Servers,
	) {
		// Features that collide are refused at the start, not at the first log-in.
		new Game().close();
		before?.close();
		for (const [id, { game, file }] of before?.running ?? [])
			this.running.set(id, { game: new Game(game.saved, game.online), file });
	}

	gameOf(server: string): Game {
		let running = this.running.get(server);
		if (!running) {
			const file = new SaveFile<SavedGame>(this.fileOf(`games/${server}.json`));
			running = { game: new Game(file.read(emptyGame(server))), file };
			this.running.set(server, running);
		}
		return running.game;
	}

	save(): void {
		for (const { game, file } of this.running.values()) file.write(game.saved);
	}

	private close(): void {
		this.save();
		for (const { game } of this.running.values()) game.close();
	}
}
