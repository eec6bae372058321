const show = (id) => {
	document.getElementById(id).hidden = false;
};

// The game's own script can't tell that it did not come, or that the browser is too old to read it.
addEventListener(
	"error",
	({ target, error }) => {
		if (target.type === "module") show("start-failed");
		else if (error instanceof SyntaxError && !document.querySelector("canvas"))
			show("too-old");
	},
	true,
);

// A file that hangs on its way is no error. Should it come after all, the game takes the notice back.
setTimeout(() => {
	const isTold = !document.getElementById("too-old").hidden;
	if (!isTold && !document.querySelector("canvas")) show("start-failed");
}, 30_000);

// Its buttons work without the game.
addEventListener("click", ({ target }) => {
	const action = target.dataset?.action;
	if (action === "reload") location.reload();
	if (action === "close") target.closest(".notice").hidden = true;
});
