/*
 * Prepares the loaded game for play: it drops temporary skills and characters, initializes the
 * services, fills the debug panel and makes the heroes screen ahead of time. All of it runs in one
 * call, and entering the scene step comes last.
 */
#include "app/boot/PreloadedState.h"

#include "app/boot/LoadLevelState.h"
#include "app/boot/LoadingProgress.h"
#include "app/testing/ICheatOptions.h"
#include "app/testing/IDebugOptionsPanel.h"
#include "metagame/rules/game/INeedInitialize.h"
#include "metagame/rules/heroes/ICharacterService.h"
#include "metagame/rules/skills/ICharacterSkillService.h"
#include "studio/TechFunnelLogger.h"
#include "ui/heroes/SkillsScreenViewModel.h"
#include "ui/navigation/IWindowProvider.h"
#include "ui/views/ViewPool.h"

namespace rooftop {

void PreloadedState::Enter()
{
	TechFunnelLogger::WriteEvent("PreloadedState.Enter");
	// Both removals come before the loop below, so the services initialize after the temporary
	// skills and characters have been dropped.
	_characterSkillService.RemoveAllTemporary();
	_characterService.RemoveAllTemporary();
	// Classes take part by being bound as INeedInitialize in the installers. An exception from one
	// of them skips the rest and the successor as well.
	for (INeedInitialize& service : _container.ResolveAll<INeedInitialize>())
		service.Initialize();
	for (ICheatOptions& page : _container.ResolveAll<ICheatOptions>())
		_debugOptions.AddOptionContainer(page);
	MakeHeroesScreen();
	// Calls Exit of this state first, so the bar stands at 0.7 before the scene begins to load.
	_stateMachine.Enter<LoadLevelState>();
}

// It is so large that the game would stutter if it were made when the player first opens it.
void PreloadedState::MakeHeroesScreen()
{
	_windowProvider.GetScreen<SkillsScreenViewModel>();
	_views.Prewarm(KeyOf<CharacterSelectButtonViewModel>, 7, _container);
	_views.Prewarm(KeyOf<SkillViewModel>, 7, _container);
	_views.Prewarm(KeyOf<SkinCellViewModel>, 4, _container);
}

void PreloadedState::Exit()
{
	TechFunnelLogger::WriteEvent("PreloadedState.Exit");
	ShowLoadingProgress(_windowProvider, 0.7f);
}

} // namespace rooftop
