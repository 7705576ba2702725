/*
 * Shows the player new heroes, skins, enqueued content and the news that heroes are unlocked, each
 * as a flow that ends once he is done. Flows that follow a screen make its `Visit` before the call
 * that brings it up, then wait for the visit to end.
 */
#include "game/interactions/actions/HeroActions.h"

#include "game/interactions/ICharacterSkinNotificationService.h"
#include "game/interactions/ICharacterUpgradeService.h"
#include "game/interactions/IContentClaimController.h"
#include "metagame/config/features/IFeatureUnlockConfiguration.h"
#include "metagame/info/IFeatureUnlockInfo.h"
#include "metagame/rules/heroes/ICharacterService.h"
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

Flow<> TryUnlockHero(ICharacterUpgradeService& upgrades, ICharacterService& heroes, IPopupProvider& popups)
{
	if (!heroes.CanUnlockNext())
		co_return;
	// Made before the unlocking, so that the visit already watches when the popup comes up.
	Visit hero(*popups.Get<CharacterObtainedScreenViewModel>(true));
	upgrades.UnlockNextCharacter();
	co_await hero.End();
}

Flow<> ShowWhatHeGot(IContentClaimController& claims) { return claims.ClaimEnqueuedContent(); }

Flow<> ShowCharacterSkinUnlocked(ICharacterSkinUnlockNotificationService& skins, IScreenProvider& screens)
{
	// Both visits must exist before the notification is tried; if there is none to show, they are
	// simply dropped.
	Visit heroes(*screens.GetModel<SkillsScreenViewModel>());
	Visit skin(*screens.GetModel<UnlockSkinScreenViewModel>());
	if (!skins.TryShowSkinNotification())
		co_return;
	co_await skin.End();
	// The action lasts until the heroes screen is over too, not just the skin screen.
	co_await heroes.End();
}

// One of the three is enough. `ShowUnlockFeatureScreen` completes the sequence itself, so having
// shown its news once also counts.
static bool KnowsHisHeroes(const ITutorialService& tutorials)
{
	return tutorials.HasEvent(TutorialEventId::VisitedHeroesScreenBeforeTutorial)
		|| tutorials.HasEvent(TutorialEventId::VisitedHeroesScreenAfterTutorial)
		|| tutorials.IsSequenceCompleted(TutorialSequenceId::BlockingSkillLevelUp);
}

Flow<> ShowUnlockFeatureScreen(
	IScreenProvider& screens, IUINavigator& navigator, ITutorialService& tutorials, IFeatureUnlockConfiguration& features)
{
	if (KnowsHisHeroes(tutorials))
		co_return;
	Visit news(*screens.GetModel<UnlockFeatureScreenViewModel>());
	const auto screen = navigator.Show<UnlockFeatureScreenViewModel>();
	const IFeatureUnlockInfo& heroes = features.GetFeatureUnlockInfo(FeatureName::Heroes);
	screen->BodyIcon.Set(heroes.BodyIcon);
	screen->LocalizedHeaderTextKey.Set(heroes.LocalizedHeaderTextKey);
	screen->LocalizedBodyTextKey.Set(heroes.LocalizedBodyTextKey);
	screen->LocalizedBottomTextKey.Set(heroes.LocalizedBottomTextKey);
	// Completed before the wait, so the news counts as shown even if the flow never gets past it.
	tutorials.CompleteSequence(TutorialSequenceId::BlockingSkillLevelUp);
	co_await news.End();
}

} // namespace rooftop
