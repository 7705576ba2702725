/*
 * Runs what follows the end of a mission: it chooses the actions for that moment, waits for them,
 * and then brings the battle screen back. `Execute` clears the moment's list, fills it through
 * `Register` and has the queue controller run it. What is registered depends on feature switches,
 * the campaign level and the arena set as they are at that time, so the list is built anew for
 * each mission. Street fights get special care, because another mission's scene may be playing
 * when they end. The step before an arena's completion has its own moment and its own short list,
 * and touches no screens.
 */
#include "game/interactions/moments/MissionActionsChain.h"

#include "base/container/Container.h"
#include "engine/flow/Waits.h"
#include "game/ads/InterstitialActions.h"
#include "game/interactions/IInventoryDecorator.h"
#include "game/interactions/ITriggerableActionsQueueController.h"
#include "game/interactions/actions/ArenaActions.h"
#include "game/interactions/actions/HeroActions.h"
#include "game/interactions/actions/OfferActions.h"
#include "game/interactions/actions/PopupActions.h"
#include "game/missions/ScreenHelper.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitState.h"
#include "metagame/config/features/GameFeaturesConfig.h"
#include "metagame/config/features/IGameFeaturesConfiguration.h"
#include "metagame/config/settings/IGameSettingsConfiguration.h"
#include "metagame/rules/missions/ArenaSet.h"
#include "metagame/rules/missions/IArenaSetProvider.h"
#include "metagame/rules/missions/ICampaignLevelProvider.h"
#include "ui/navigation/IViewNavigationTrackingService.h"

namespace rooftop {

using Moment = TriggerableActionTriggerType;

// Fights in the streets end beside the mission that the player has, and so maybe in the middle of its film or talk.
static bool IsBesideAnother(Moment moment)
{
	return moment == Moment::EncounterMissionComplete || moment == Moment::CampMissionComplete
		|| moment == Moment::PortalMissionComplete || moment == Moment::EventMissionComplete;
}

Flow<> MissionActionsChain::Execute(Moment moment)
{
	const bool isBeside = IsBesideAnother(moment);
	// Otherwise the windows of a street fight could open over a film or talk that belongs to the
	// other mission.
	if (isBeside)
		co_await UpdatesUntil([this] { return !IsSceneOn(); });
	if (_shown.IsCurrentViewBattleScreen()) // a film may have hidden it: other windows lead back to it
		SetActiveScreens(_windows, {{ScreenShowType::ShowAndMakeVisible, false, true, UIScreenType::BattleScreen}});
	// Starts as false for all other missions, so their screens are always made anew below. After a
	// street fight it stays true only if no view change is reported.
	bool isStillPlaying = isBeside; // nothing has come over the battle screen so far
	// Subscribed after the call above, so a view change made during that call doesn't count. The
	// subscription is a local and must last through the waits below, as must the flag that it
	// refers to.
	const Subscription windows = _shown.CurrentViewChanged.Subscribe([&isStillPlaying] { isStillPlaying = false; });
	// Without this, entries from an earlier mission would remain, although the conditions in
	// `Register` may now come out differently.
	_actions.ClearActions(moment);
	Register(moment);
	// Returns when the undelayed actions are done; those with a delay have only been started by
	// then.
	co_await _actions.TriggerAsync(moment);
	const auto isBack = [this, isBeside] { // he may look at his heroes
		return _shown.IsCurrentViewBattleScreen() && !(isBeside && IsSceneOn());
	};
	// The actions may be over while another window is still open, so the screens are left alone
	// until the battle screen is the current view. After a street fight a scene must be over as
	// well.
	co_await UpdatesUntil(isBack);
	if (!isStillPlaying) // or else a swing would end, since the buttons are made anew
		SetActiveScreens(_windows, MissionScreens(ScreenShowType::ShowAndMakeVisible));
	_inventory.Reset();
}

// A film, or a talk: the hero stands still for it before the first word is said.
bool MissionActionsChain::IsSceneOn() const
{
	const IUnit* player = _players.Player();
	// No player means no scene, so the waits above don't hang on a missing hero.
	return player && (player->State().IsCinematicPlaying() || !player->IsActive());
}

Flow<> MissionActionsChain::ExecuteBeforeArenaMissionComplete(bool isNewCharacterObtained)
{
	constexpr Moment moment = Moment::ArenaMissionBeforeComplete;
	_actions.ClearActions(moment);
	if (isNewCharacterObtained)
		_actions.RegisterAction<ShowArenaCharacterObtainedScreen>(moment);
	// When the progress popup is shown, the skin is left out here, and `RegisterArena` leaves it
	// out after a victory too.
	if (!_arenas.Get().IsProgressPopupShow())
		_actions.RegisterAction<ShowCharacterSkinUnlocked>(moment);
	co_await _actions.TriggerAsync(moment);
}

// Actions run in the order in which they stand here, but for those with a priority.
void MissionActionsChain::Register(Moment moment)
{
	using Placement = InterstitialPlacementName;
	switch (moment)
	{
		case Moment::CampaignMissionComplete:
		case Moment::CampaignMissionFail:
			_actions.RegisterAction<ShowInterstitial<Placement::AfterLevel>>(moment);
			_actions.RegisterAction<ShowPromoCharacterOfferPopup>(moment);
			_actions.RegisterAction<ShowPromoPremiumOfferPopupOnCampaignMissionComplete>(moment);
			// The delayed popups are registered here at their own places in the order, because
			// this case returns before the common part below.
			if (_features.Get().IsPopupsAtStartDisabled)
				_actions.RegisterAction<TryShowDelayedPromoPremiumOfferPopup>(moment);
			RegisterHeroes(moment);
			_actions.RegisterAction<ShowUnlockFeatureScreen>(moment);
			_actions.RegisterAction<TryShowCommunityLinkPopup>(moment);
			if (_features.Get().IsPopupsAtStartDisabled)
				_actions.RegisterAction<TryShowDelayedCommunityLinkPopup>(moment);
			// The animation is for victories only, and the level itself counts: with 3 required,
			// it plays at levels 3 and 4 but not at 2.
			if (moment == Moment::CampaignMissionComplete && _campaign.CurrentLevel() >= _settings.AnimationWinLevelRequired())
				_actions.RegisterAction<PlayCharacterWinAnimation>(moment);
			// Campaign missions have their own premium offer, so they skip the one for any
			// activity at the end.
			return;
		case Moment::SideMissionComplete:
		case Moment::SideMissionFail:
			_actions.RegisterAction<ShowInterstitial<Placement::AfterSideMission>>(moment);
			RegisterHeroes(moment);
			_actions.RegisterAction<TryShowCommunityLinkPopup>(moment);
			// A break leads on to the offers shared by side missions and street fights, while a
			// return leaves them out.
			break;
		case Moment::EncounterMissionComplete:
			_actions.RegisterAction<ShowInterstitial<Placement::AfterEncounter>>(moment);
			RegisterHeroes(moment);
			break;
		case Moment::CampMissionComplete:
			_actions.RegisterAction<ShowInterstitial<Placement::AfterCampMission>>(moment);
			RegisterHeroes(moment);
			break;
		case Moment::PortalMissionComplete:
			_actions.RegisterAction<ShowInterstitial<Placement::AfterPortalMission>>(moment);
			RegisterHeroes(moment);
			break;
		// The only street fight after which neither a hero nor a skin is looked for.
		case Moment::EventMissionComplete:
			_actions.RegisterAction<ShowInterstitial<Placement::AfterEventMission>>(moment);
			break;
		case Moment::ArenaMissionComplete:
		case Moment::ArenaMissionFail:
			return RegisterArena(moment);
		// Other moments register nothing, and the chain then runs with an empty list.
		default:
			return;
	}
	// Both can be registered together, since each checks for its own exact count of finished
	// activities: 1 for the offer, 2 for the links.
	if (_features.Get().IsPopupsAtStartDisabled)
	{
		_actions.RegisterAction<TryShowDelayedPromoPremiumOfferPopup>(moment);
		_actions.RegisterAction<TryShowDelayedCommunityLinkPopup>(moment);
	}
	_actions.RegisterAction<ShowPromoPremiumOfferPopupOnAnyActivityComplete>(moment);
}

void MissionActionsChain::RegisterArena(Moment moment)
{
	_actions.RegisterAction<ShowInterstitial<InterstitialPlacementName::AfterArena>>(moment);
	const bool isWon = moment == Moment::ArenaMissionComplete;
	if (isWon)
		_actions.RegisterAction<ShowPromoPremiumOfferPopupOnArenaComplete>(moment);
	// Three outcomes: a defeat brings the skin alone, a victory without the progress popup brings
	// the premium offer and the skin, and a victory with it brings the offer, the animation, the
	// progress and the timer.
	if (!isWon || !_arenas.Get().IsProgressPopupShow())
		return _actions.RegisterAction<ShowCharacterSkinUnlocked>(moment);
	_actions.RegisterAction<PlayCharacterWinAnimation>(moment);
	_actions.RegisterAction<ShowArenaMissionCompleteProgress>(moment);
	_actions.RegisterAction<ShowNextArenaLevelTimer>(moment);
}

void MissionActionsChain::RegisterHeroes(Moment moment)
{
	// The hero is registered before the skin, so at equal priority his screen is over before a
	// skin is presented.
	_actions.RegisterAction<TryUnlockHero>(moment);
	_actions.RegisterAction<ShowCharacterSkinUnlocked>(moment);
}

} // namespace rooftop
