/*
 * Measures a frame first without windows and then with the battle screen and its input popup, so
 * that the difference is their cost. Windows come from the provider that the installer binds,
 * hence the scene with the installer is loaded first.
 */
#include "base/container/Container.h"
#include "bench/Bench.h"
#include "engine/Engine.h"
#include "engine/input/Input.h"
#include "engine/scene/Scenes.h"
#include "ui/UIInstaller.h"
#include "ui/battle/BattleScreenViewModel.h"
#include "ui/battle/input/InputPopupViewModel.h"
#include "ui/navigation/IWindowProvider.h"

using namespace rooftop;

// What the windows of play take of a frame, with one thumb on the stick and the other on a button.
BENCH(BattleScreen)
{
	// The first folder is loaded as the shared one, so the windows may name what is in it.
	Engine engine({.Content = {"content/localisation", "content/windows"}});
	Scenes::Current().Load("Windows");
	engine.Frames(1);
	Scenes::Current().Find<UIInstaller>()->InstallBindings(engine.Services());
	auto& windows = engine.Services().Resolve<IWindowProvider>();
	Measure("a frame without windows", [&] { engine.Frames(1); });

	auto screen = windows.GetScreen<BattleScreenViewModel>();
	auto popup = windows.GetPopup<InputPopupViewModel>(true);
	screen->Show.Execute();
	popup->Show.Execute();
	for (int i = 0; i < 5; ++i)
		screen->HeroSquadViewModel.SpinnerMembers.Add(std::make_shared<HeroSquadMemberSpinnerViewModel>());
	screen->HeroSquadViewModel.IsSpinnerSelectorOn.Set(true);
	for (const char* family : {"Attack", "Jump", "Dash", "Evade"})
	{
		auto skill = std::make_shared<SkillInputViewModel>();
		skill->SkillFamily.Set(family);
		skill->IsVisible.Set(true);
		popup->Skills.Add(std::move(skill));
	}
	int frame = 0;
	Measure("the same with the battle screen and two thumbs on it", [&] {
		// The first thumb moves from x 301 to 349, then back to 300, so it has a new place in each
		// frame; the second rests.
		Input::Current().Touch(1, {300 + static_cast<float>(++frame % 50), 300});
		Input::Current().Touch(2, {2200, 180});
		engine.Frames(1);
	});
}
