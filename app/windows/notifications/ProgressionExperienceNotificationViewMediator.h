#pragma once

#include "app/windows/notifications/INotificationMediator.h"
#include "app/windows/notifications/ProgressionProgressSnapshot.h"
#include "base/Ref.h"
#include "base/events/Subscription.h"

#include <functional>
#include <memory>
#include <vector>

namespace rooftop {

class INotificationViewFactory;
class NewLevelWindow;
class Progression;
class ViewBase;
struct ProgressionExperienceNotificationViewModel;

// Lets the bar of a progression fill from the old experience to the new one: once for each level that the gain completes,
// and once more for what is left. If there was a new level, the window of the last one follows as soon as the player is free.
class ProgressionExperienceNotificationViewMediator : public INotificationMediator
{
public:
	void Show() override;
	void Hide() override;

protected:
	ProgressionExperienceNotificationViewMediator(INotificationViewFactory& views, NewLevelWindow& newLevel)
		: _views(views), _newLevel(newLevel) {}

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
	virtual std::function<void()> WindowOf(int level) = 0;       // opens it, also when this notification has gone

	static int ExperienceToNextLevel(const Progression& progression, int level);

private:
	bool HasLevelUp() const { return _gain.After.Level > _level; }
	void Fill(int from, int to, int full);
	void OnShowProgressionAnimationCompleted();
	void OnShowLevelUpAnimationCompleted();

	INotificationViewFactory& _views;
	NewLevelWindow& _newLevel;
	Ref<ViewBase> _view;
	std::shared_ptr<ProgressionExperienceNotificationViewModel> _viewModel;
	std::vector<Subscription> _listeners;
	ProgressionProgressSnapshot _gain;
	int _level = 0; // that is shown
};

} // namespace rooftop
