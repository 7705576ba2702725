/*
 * Declares the popups for unlocked progressions and the helper that two of them share. The helper
 * is passed in by reference and holds only references itself, so one instance can serve both. Each
 * popup does its work in OnShow and leaves through the guide.
 */
#pragma once

#include "app/windows/PausingWindowMediator.h"
#include "ui/rewards/UnlockProgressionViewModels.h"

#include <string_view>

namespace rooftop {

class IAnalytics;
class IGameFeaturesConfiguration;
class IGameStateStorage;
class ITutorialService;
class ProgressionGuide;
struct TutorialEventId;

// Notes that the player has been told of a progression, reports it and starts its lesson.
class ProgressionAnnouncement
{
public:
	ProgressionAnnouncement(IGameStateStorage& storage, ITutorialService& tutorials, IAnalytics& analytics)
		: _storage(storage), _tutorials(tutorials), _analytics(analytics) {}

	// Can be called again: the flag is then already clear and nothing is saved, but the report and
	// the tutorial event are repeated.
	void Announce(std::string_view progression, const TutorialEventId& tutorial);

private:
	IGameStateStorage& _storage;
	ITutorialService& _tutorials;
	IAnalytics& _analytics;
};

// These popups lead to the progression that they announce.

class UnlockBattlePassViewMediator final : public PausingWindowMediator<UnlockBattlePassViewModel>
{
public:
	UnlockBattlePassViewMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking,
		IPauseService& pause, const IGameFeaturesConfiguration& features, ProgressionAnnouncement& news,
		ProgressionGuide& guide)
		: PausingWindowMediator("UnlockBattlePassViewMediator"_window, windows, tracking, pause), _features(features),
		  _news(news), _guide(guide) {}

protected:
	// Keeps the popup from showing while the battle pass is off, since closing it would lead
	// there.
	bool CanShow() override;
	void OnShow() override;

private:
	const IGameFeaturesConfiguration& _features;
	ProgressionAnnouncement& _news;
	ProgressionGuide& _guide;
};

// Has no CanShow of its own, so the answer of the base class holds, and no feature flag is needed
// here.
class UnlockBusinessProgressionViewMediator final : public PausingWindowMediator<UnlockBusinessProgressionViewModel>
{
public:
	UnlockBusinessProgressionViewMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking,
		IPauseService& pause, ProgressionAnnouncement& news, ProgressionGuide& guide)
		: PausingWindowMediator("UnlockBusinessProgressionViewMediator"_window, windows, tracking, pause), _news(news),
		  _guide(guide) {}

protected:
	void OnShow() override;

private:
	ProgressionAnnouncement& _news;
	ProgressionGuide& _guide;
};

// Takes the analytics directly in place of the announcement, because it has only the opening to
// report.
class UnlockChinatownProgressionViewMediator final : public PausingWindowMediator<UnlockChinatownProgressionViewModel>
{
public:
	UnlockChinatownProgressionViewMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking,
		IPauseService& pause, IAnalytics& analytics, ProgressionGuide& guide)
		: PausingWindowMediator("UnlockChinatownProgressionViewMediator"_window, windows, tracking, pause),
		  _analytics(analytics), _guide(guide) {}

protected:
	void OnShow() override;

private:
	IAnalytics& _analytics;
	// Used only when the popup closes, to open the districts' screen.
	ProgressionGuide& _guide;
};

} // namespace rooftop
