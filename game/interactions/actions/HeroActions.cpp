#include "game/interactions/actions/HeroActions.h"

#include "game/interactions/ICharacterSkinNotificationService.h"
#include "game/interactions/ICharacterUpgradeService.h"
#include "metagame/rules/heroes/ICharacterService.h"
#include "ui/heroes/SkillsScreenViewModel.h"
#include "ui/navigation/IScreenProvider.h"
#include "ui/navigation/Visit.h"
#include "ui/rewards/UnlockSkinScreenViewModel.h"

namespace rooftop {

Flow<> TryUnlockHero::Trigger()
{
	if (_heroes.CanUnlockNext())
		_upgrades.UnlockNextCharacter();
	co_return;
}

Flow<> ShowCharacterSkinUnlocked::Trigger()
{
	Visit heroes(*_screens.GetModel<SkillsScreenViewModel>());
	Visit skin(*_screens.GetModel<UnlockSkinScreenViewModel>());
	if (!_skins.TryShowSkinNotification())
		co_return;
	co_await skin.End();
	co_await heroes.End();
}

} // namespace rooftop
