#include "game/interactions/actions/HeroActions.h"

#include "game/interactions/ICharacterSkinNotificationService.h"
#include "game/interactions/ICharacterUpgradeService.h"
#include "game/interactions/IContentClaimController.h"
#include "metagame/config/features/IFeatureUnlockConfiguration.h"
#include "metagame/info/IFeatureUnlockInfo.h"
#include "metagame/contents/CharacterContent.h"
#include "metagame/rules/heroes/CharacterUnlock.h"
#include "metagame/rules/heroes/ICharacterService.h"
#include "metagame/rules/heroes/ICharacterUnlockProvider.h"
#include "metagame/rules/player/ITutorialService.h"
#include "ui/heroes/SkillsScreenViewModel.h"
#include "ui/navigation/IPopupProvider.h"
#include "ui/navigation/IScreenProvider.h"
#include "ui/navigation/IUINavigator.h"
#include "ui/navigation/Visit.h"
#include "ui/rewards/CharacterObtainedScreenViewModel.h"
#include "ui/rewards/UnlockFeatureScreenViewModel.h"
#include "ui/rewards/UnlockSkinScreenViewModel.h"

namespace rooftop {

Flow<> TryUnlockHero::Trigger()
{
	if (!_heroes.CanUnlockNext())
		co_return;
	Visit hero(*_popups.Get<CharacterObtainedScreenViewModel>(true));
	_upgrades.UnlockNextCharacter();
	co_await hero.End();
}

Flow<> UnlockHeroAtLogin::Trigger()
{
	while (_heroes.CanUnlockNext())
	{
		const CharacterId hero = _unlocks.Get().NextCharacter();
		_heroes.UnlockNext();
		_claims.EnqueueContent({std::make_shared<CharacterContent>(hero, 1)});
	}
	co_return;
}

Flow<> ShowWhatHeGot::Trigger() { return _claims.ClaimEnqueuedContent(); }

Flow<> ShowCharacterSkinUnlocked::Trigger()
{
	Visit heroes(*_screens.GetModel<SkillsScreenViewModel>());
	Visit skin(*_screens.GetModel<UnlockSkinScreenViewModel>());
	while (_skins.TryShowSkinNotification())
	{
		co_await skin.End();
		co_await heroes.End();
	}
}

Flow<> ShowUnlockFeatureScreen::Trigger()
{
	if (KnowsHisHeroes())
		co_return;
	Visit news(*_screens.GetModel<UnlockFeatureScreenViewModel>());
	const auto screen = _navigator.Show<UnlockFeatureScreenViewModel>();
	const IFeatureUnlockInfo& heroes = _features.GetFeatureUnlockInfo(FeatureName::Heroes);
	screen->BodyIcon.Set(heroes.BodyIcon);
	screen->LocalizedHeaderTextKey.Set(heroes.LocalizedHeaderTextKey);
	screen->LocalizedBodyTextKey.Set(heroes.LocalizedBodyTextKey);
	screen->LocalizedBottomTextKey.Set(heroes.LocalizedBottomTextKey);
	_tutorials.CompleteSequence(TutorialSequenceId::BlockingSkillLevelUp);
	co_await news.End();
}

bool ShowUnlockFeatureScreen::KnowsHisHeroes() const
{
	return _tutorials.HasEvent(TutorialEventId::VisitedHeroesScreenBeforeTutorial)
		|| _tutorials.HasEvent(TutorialEventId::VisitedHeroesScreenAfterTutorial)
		|| _tutorials.IsSequenceCompleted(TutorialSequenceId::BlockingSkillLevelUp);
}

} // namespace rooftop
