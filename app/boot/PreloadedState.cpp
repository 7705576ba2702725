#include "app/boot/PreloadedState.h"

#include "app/boot/LoadLevelState.h"
#include "app/boot/LoadingProgress.h"
#include "app/testing/ICheatOptions.h"
#include "app/testing/IDebugOptionsPanel.h"
#include "metagame/rules/game/INeedInitialize.h"
#include "metagame/rules/heroes/ICharacterService.h"
#include "metagame/rules/skills/ICharacterSkillService.h"
#include "studio/TechFunnelLogger.h"

namespace rooftop {

void PreloadedState::Enter()
{
	TechFunnelLogger::WriteEvent("PreloadedState.Enter");
	_characterSkillService.RemoveAllTemporary();
	_characterService.RemoveAllTemporary();
	for (INeedInitialize& service : _container.ResolveAll<INeedInitialize>())
		service.Initialize();
	for (ICheatOptions& page : _container.ResolveAll<ICheatOptions>())
		_debugOptions.AddOptionContainer(page);
	_stateMachine.Enter<LoadLevelState>();
}

void PreloadedState::Exit()
{
	TechFunnelLogger::WriteEvent("PreloadedState.Exit");
	ShowLoadingProgress(_windowProvider, 0.7f);
}

} // namespace rooftop
