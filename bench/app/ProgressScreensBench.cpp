/*
 * Times the battle pass screen for a player far along in it. The progress is written straight into
 * the stored state after the login and before the screen is first shown. A frame of the battle
 * screen is measured last, to compare with a frame of the open pass.
 */
#include "app/composition/GameStart.h"
#include "base/Log.h"
#include "bench/Bench.h"
#include "engine/Engine.h"
#include "metagame/rules/game/IGameStateStorage.h"
#include "metagame/state/BattlePassState.h"
#include "metagame/state/GameState.h"
#include "ui/battle/BattleScreenViewModel.h"
#include "ui/navigation/IUINavigator.h"
#include "ui/progress/BattlePassScreenModel.h"

using namespace rooftop;

// The player is at the last level and has collected nearly everything.
BENCH(BattlePassScreen)
{
	Engine engine;
	Log::Current().KeepLines();
	StartGame(engine);
	RunToLogin(engine);
	BattlePassState& pass = *engine.Services().Resolve<IGameStateStorage>().Get().BattlePassState;
	pass.Experience = 21'000;
	pass.IsPremiumActivated = true;
	// Levels 1 to 19 are entered as collected on each track.
	for (const Owned<BattlePassSequenceState>& track : pass.BattlePassSequences)
		for (int level = 1; level < 20; ++level)
			track->CollectedRewardsLog.Add({level, false});

	auto& navigator = engine.Services().Resolve<IUINavigator>();
	auto open = [&] { navigator.Show<BattlePassScreenModel>(); };
	auto close = [&] { navigator.Show<BattleScreenViewModel>(); };
	Tell("open the battle pass for the first time", SecondsOf(open));
	close();
	constexpr int Visits = 200;
	double opening = 0;
	for (int i = 0; i < Visits; ++i)
	{
		// The frames after each change of screen, and the closing, stay outside the timer: only
		// the 200 openings are added up.
		engine.Frames(2);
		opening += SecondsOf(open);
		engine.Frames(2);
		close();
	}
	Tell("open it again", opening / Visits);
	open();
	Measure("a frame with it open", [&] { engine.Frames(1); });
	close();
	Measure("  (peer: the same frame without it)", [&] { engine.Frames(1); });
}
