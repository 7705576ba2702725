#pragma once

#include "game/interactions/ITriggerableAction.h"

namespace rooftop {

class IActivitiesCompletionTrackingService;
class IContentClaimController;
class IDailyRewardSequenceProvider;
class IDailyRewardSequenceService;
class IGameFeaturesConfiguration;
class IGameStateStorage;
class IPlayerProvider;
class IPopupProvider;

// Popups that have their moment, one after another, and the hero's joy.

// Tells the player that the store has another version.
Flow<> TryShowForceUpdatePopupAtStartup(IPopupProvider& popups);

// Shown only once in a player's game.
class ShowNewFeatureUpdatePopup final : public ITriggerableAction
{
public:
	ShowNewFeatureUpdatePopup(IPopupProvider& popups, IGameStateStorage& game) : _popups(popups), _game(game) {}

	int Priority() const override { return 10; }
	Flow<> Trigger() override;

private:
	IPopupProvider& _popups;
	IGameStateStorage& _game;
};

Flow<> ShowWeeklyDailyRewardAtStartUp(IPopupProvider& popups, IDailyRewardSequenceService& rewards,
	IDailyRewardSequenceProvider& calendars, IContentClaimController& claims, IGameFeaturesConfiguration& features);

// Invites the player to the communities of other players. The window itself knows whether it is time.
Flow<> TryShowCommunityLinkPopup(IPopupProvider& popups);

Flow<> TryShowCommunityLinkPopupAtStartup(IPopupProvider& popups, IGameFeaturesConfiguration& features);

// Comes in place of the last one, after the second thing that the player has finished.
Flow<> TryShowDelayedCommunityLinkPopup(IPopupProvider& popups, IActivitiesCompletionTrackingService& activities);

// The hero cheers. The player can't steer him meanwhile.
class PlayCharacterWinAnimation final : public ITriggerableAction
{
public:
	PlayCharacterWinAnimation(const IPlayerProvider& players, const IGameFeaturesConfiguration& features)
		: _players(players), _features(features) {}

	int Priority() const override;
	Flow<> Trigger() override;

private:
	const IPlayerProvider& _players;
	const IGameFeaturesConfiguration& _features;
};

} // namespace rooftop
