/*
 * Times the skills screen for a player who owns the heroes and skills that the services list, and
 * much cash. The game starts on an empty preferences folder and logs in, and only then are the
 * contents applied through the game's own services. The first opening, repeated visits, a frame
 * with the screen open and a change of hero are measured in turn on the same game.
 */
#include "app/composition/GameStart.h"
#include "base/Log.h"
#include "base/container/Container.h"
#include "bench/Bench.h"
#include "engine/Engine.h"
#include "metagame/config/skills/ICharacterSkillConfiguration.h"
#include "metagame/contents/CharacterContent.h"
#include "metagame/contents/SkillContent.h"
#include "metagame/resources/Cash.h"
#include "metagame/rules/heroes/Character.h"
#include "metagame/rules/heroes/ICharacterProvider.h"
#include "metagame/rules/rewards/IContentService.h"
#include "metagame/rules/wallet/IInventoryService.h"
#include "ui/battle/BattleScreenViewModel.h"
#include "ui/heroes/IViewCharacterSelectionProvider.h"
#include "ui/heroes/SkillsScreenViewModel.h"
#include "ui/navigation/IUINavigator.h"

#include <filesystem>

using namespace rooftop;

// A game in which the player has everything: how long he waits for his heroes' screen, and for another hero's skills.
BENCH(HeroesScreen)
{
	const auto folder = std::filesystem::temp_directory_path() / "rooftop-heroes-bench";
	// A run that was broken off may have left its folder, and its progress would be taken up here.
	std::filesystem::remove_all(folder);
	{
		Engine engine({.Preferences = folder});
		Log::Current().KeepLines();
		StartGame(engine);
		RunToLogin(engine);
		engine.Frames(2);
		Container& services = engine.Services();
		const auto contents = services.ResolveOwned<IContentService>();
		const auto skills = services.ResolveOwned<ICharacterSkillConfiguration>();
		for (const auto& hero : services.ResolveOwned<ICharacterProvider>()->GetAll())
		{
			contents->TryApplyContent(std::make_shared<CharacterContent>(hero->Id(), 1));
			for (const SkillId& skill : skills->GetAllSkills(hero->Id()))
				contents->TryApplyContent(std::make_shared<SkillContent>(skill, 1));
		}
		services.ResolveOwned<IInventoryService>()->AddCash(Cash(100000));

		auto& navigator = services.Resolve<IUINavigator>();
		navigator.Show<BattleScreenViewModel>();
		// Lets the battle screen settle, so that its own first frames don't fall into the next
		// measurement.
		engine.Frames(20);
		// Timed a single time, since a second opening would no longer be the first.
		Tell("open the heroes' screen for the first time", SecondsOf([&] { navigator.Show<SkillsScreenViewModel>(); }));
		navigator.Back();
		Measure("open the heroes' screen and leave it", [&] {
			navigator.Show<SkillsScreenViewModel>();
			navigator.Back();
			// Part of the measured time: each visit includes one whole frame of the game.
			engine.Frames(1);
		});

		const auto screen = navigator.Show<SkillsScreenViewModel>();
		engine.Frames(20);
		Measure("a frame with it open", [&] { engine.Frames(1); });
		screen->SelectTab.Execute(TabType::Skills);
		auto& selection = services.Resolve<IViewCharacterSelectionProvider>();
		bool isVaru = false;
		Measure("another hero with his skills", [&] {
			// The flag flips with each call, Varu first and then Korvex, so that no call selects
			// the hero of the call before.
			selection.SelectCharacter((isVaru = !isVaru) ? CharacterId::Varu : CharacterId::Korvex);
			engine.Frames(1);
		});
	}
	// Only after the block above has ended the engine, which keeps its preferences there.
	std::filesystem::remove_all(folder);
}
