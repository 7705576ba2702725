#pragma once

#include "app/windows/notifications/INotificationMediator.h"
#include "app/windows/notifications/ProgressionProgressSnapshot.h"
#include "base/Ref.h"
#include "base/events/Subscription.h"
#include "engine/flow/Flows.h"

#include <memory>
#include <vector>

namespace rooftop {

class INotificationViewFactory;
class IViewNavigationTrackingService;
class Progression;
class ViewBase;
struct ProgressionExperienceNotificationViewModel;

// Lets the bar of a progression fill from the old experience to the new one: once for each level that the gain completes,
// and once more for what is left. If there was a new level, the window of the last one follows.
class ProgressionExperienceNotificationViewMediator : public INotificationMediator
{
public:
	void Show() override;
	void Hide() override;

protected:
	ProgressionExperienceNotificationViewMediator(INotificationViewFactory& views, const IViewNavigationTrackingService& shown)
		: _views(views), _shown(shown) {}

	// Adds up several gains in a row.
	template<class Snapshot>
	void Sum(const std::vector<Snapshot>& snapshots)
	{
		_gain.Before = snapshots.front().Before;
		_gain.After = snapshots.back().After;
		for (const Snapshot& snapshot : snapshots)
			_gain.ExperienceDifference += snapshot.ExperienceDifference;
	}

	// The view model, and a view that shows it.
	virtual std::shared_ptr<ProgressionExperienceNotificationViewModel> GetViewModel(INotificationViewFactory& views,
		Ref<ViewBase>& view) = 0;
	virtual int GetLevelRequiredExperience(int level) const = 0; // from there to the next one
	virtual void HighlightButton() = 0;                          // that leads to the rewards
	virtual void ShowNewLevel(int level) = 0;

	static int ExperienceToNextLevel(const Progression& progression, int level);

private:
	bool HasLevelUp() const { return _gain.After.Level > _level; }
	void Fill(int from, int to, int full);
	void OnShowProgressionAnimationCompleted();
	void OnShowLevelUpAnimationCompleted();
	Flow<> End();

	INotificationViewFactory& _views;
	const IViewNavigationTrackingService& _shown;
	Ref<ViewBase> _view;
	std::shared_ptr<ProgressionExperienceNotificationViewModel> _viewModel;
	std::vector<Subscription> _listeners;
	ProgressionProgressSnapshot _gain;
	int _level = 0; // that is shown
	Flows _flows;
};

} // namespace rooftop
