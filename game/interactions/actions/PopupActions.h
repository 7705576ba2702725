#pragma once

#include "game/interactions/ITriggerableAction.h"

namespace rooftop {

class IActivitiesCompletionTrackingService;
class IBattlePassProvider;
class IContentClaimController;
class IDailyRewardSequenceProvider;
class IDailyRewardSequenceService;
class IDistrictProgressionProvider;
class IGameFeaturesConfiguration;
class IGameStateStorage;
class IPlayerProvider;
class IPopupProvider;

// Popups that have their moment, one after another, and the hero's joy.

// Tells the player that the store has another version.
class TryShowForceUpdatePopupAtStartup final : public ITriggerableAction
{
public:
	explicit TryShowForceUpdatePopupAtStartup(IPopupProvider& popups) : _popups(popups) {}

	Flow<> Trigger() override;

private:
	IPopupProvider& _popups;
};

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

class ShowWeeklyDailyRewardAtStartUp final : public ITriggerableAction
{
public:
	ShowWeeklyDailyRewardAtStartUp(IPopupProvider& popups, IDailyRewardSequenceService& rewards,
		const IDailyRewardSequenceProvider& calendars, IContentClaimController& claims, const IGameFeaturesConfiguration& features)
		: _popups(popups), _rewards(rewards), _calendars(calendars), _claims(claims), _features(features) {}

	Flow<> Trigger() override;

private:
	IPopupProvider& _popups;
	IDailyRewardSequenceService& _rewards;
	const IDailyRewardSequenceProvider& _calendars;
	IContentClaimController& _claims;
	const IGameFeaturesConfiguration& _features;
};

// Invites the player to the communities of other players. The window itself knows whether it is time.
class TryShowCommunityLinkPopup final : public ITriggerableAction
{
public:
	explicit TryShowCommunityLinkPopup(IPopupProvider& popups) : _popups(popups) {}

	Flow<> Trigger() override;

private:
	IPopupProvider& _popups;
};

class TryShowCommunityLinkPopupAtStartup final : public ITriggerableAction
{
public:
	TryShowCommunityLinkPopupAtStartup(IPopupProvider& popups, const IGameFeaturesConfiguration& features)
		: _popups(popups), _features(features) {}

	Flow<> Trigger() override;

private:
	IPopupProvider& _popups;
	const IGameFeaturesConfiguration& _features;
};

// Comes in place of the last one, after the second thing that the player has finished.
class TryShowDelayedCommunityLinkPopup final : public ITriggerableAction
{
public:
	TryShowDelayedCommunityLinkPopup(IPopupProvider& popups, const IActivitiesCompletionTrackingService& activities)
		: _popups(popups), _activities(activities) {}

	Flow<> Trigger() override;

private:
	IPopupProvider& _popups;
	const IActivitiesCompletionTrackingService& _activities;
};

// Tells of the battle pass, or of the first district, if the player left the game before he was told.
class AnnounceProgressionAtStartup final : public ITriggerableAction
{
public:
	AnnounceProgressionAtStartup(IPopupProvider& popups, IGameStateStorage& game, const IGameFeaturesConfiguration& features,
		const IBattlePassProvider& battlePass, const IDistrictProgressionProvider& districts)
		: _popups(popups), _game(game), _features(features), _battlePass(battlePass), _districts(districts) {}

	Flow<> Trigger() override;

private:
	IPopupProvider& _popups;
	IGameStateStorage& _game;
	const IGameFeaturesConfiguration& _features;
	const IBattlePassProvider& _battlePass;
	const IDistrictProgressionProvider& _districts;
};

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
