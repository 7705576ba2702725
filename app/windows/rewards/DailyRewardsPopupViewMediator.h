/*
 * Declares the window of the daily reward calendar. The mediator has no state of its own beyond
 * its base: the selected set, the reason for opening and the cells are in the window's model, and
 * the rest is reached through references. Those are stored and not owned, so the services must
 * outlive it.
 */
#pragma once

#include "app/windows/PausingWindowMediator.h"
#include "ui/rewards/DailyRewardsPopupViewModel.h"

namespace rooftop {

class DailyRewardSequence;
class IAnalytics;
class IAssetDatabase;
class IContentClaimController;
class IContentItemViewModelFactory;
class IDailyRewardSequenceProvider;
class IDailyRewardSequenceService;
class IDailyRewardViewConfiguration;
class IGameFeaturesConfiguration;
class ISkillFactory;
struct DailyRewardInfo;
struct DailyRewardViewConfig;

// The calendar pays day by day. Whoever shows it has set which one, and whether the player asked for it.
class DailyRewardsPopupViewMediator final : public PausingWindowMediator<DailyRewardsPopupViewModel>
{
public:
	DailyRewardsPopupViewMediator(IWindowModelsFactory& windows, IViewNavigationTrackingService& tracking,
		IPauseService& pause, const IAssetDatabase& assets, IContentItemViewModelFactory& items,
		const IDailyRewardSequenceProvider& sequences, const IDailyRewardViewConfiguration& looks,
		IContentClaimController& claims, IDailyRewardSequenceService& rewards, const IGameFeaturesConfiguration& features,
		ISkillFactory& skills, IAnalytics& analytics)
		: PausingWindowMediator("DailyRewardsPopupViewMediator"_window, windows, tracking, pause), _assets(assets),
		  _items(items), _sequences(sequences), _looks(looks), _claims(claims), _rewards(rewards), _features(features),
		  _skills(skills), _analytics(analytics) {}

protected:
	// Asks only for the feature flag and not whether a reward is waiting, so the calendar can also
	// be opened just to look.
	bool CanShow() override;
	void OnShow() override;
	void OnHide() override;

private:
	void ShowLook();
	void ShowDays();
	// May add to the window's collection, so it must not be called while that is being iterated.
	DailyRewardViewModel& CellOf(int day);
	void ShowDay(DailyRewardViewModel& cell, const DailyRewardInfo& info, const DailyRewardSequence& sequence);
	std::shared_ptr<const VideoClip> PreviewOf(const DailyRewardInfo& info) const;

	DailyRewardSequence Sequence() const;
	DailyRewardViewModel* DayToCollect() const; // null if it hasn't come yet
	// Called by a cell's timer, and may change the cell's state as well as its time.
	void ShowTimeLeft(DailyRewardViewModel& cell);
	void Collect(const DailyRewardViewModel& cell);

	const IAssetDatabase& _assets;
	IContentItemViewModelFactory& _items;
	// Tells the current day, the timer and whether a reward is waiting; it is only read.
	const IDailyRewardSequenceProvider& _sequences;
	const IDailyRewardViewConfiguration& _looks;
	IContentClaimController& _claims;
	// Lists the days of a sequence and does the actual collecting.
	IDailyRewardSequenceService& _rewards;
	const IGameFeaturesConfiguration& _features;
	ISkillFactory& _skills;
	IAnalytics& _analytics;
};

} // namespace rooftop
