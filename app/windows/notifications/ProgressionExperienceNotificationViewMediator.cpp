/*
 * Runs a chain of animations in which each finished step starts the next. Show subscribes to the
 * view model and fills the first bar; then the two completion handlers take turns, raising _level
 * by one for each completed level until it meets the level after the gain. End closes the chain by
 * hiding the notification, and the hidden event leads to Hide, which releases the view.
 */
#include "app/windows/notifications/ProgressionExperienceNotificationViewMediator.h"

#include "engine/flow/Waits.h"
#include "engine/phone/IHaptics.h"
#include "game/core/TryTo.h"
#include "metagame/rules/progress/Progression.h"
#include "studio/phone/HapticPlayback.h"
#include "ui/navigation/IViewNavigationTrackingService.h"
#include "ui/notifications/ProgressionExperienceNotificationViewModel.h"
#include "ui/views/INotificationViewFactory.h"

namespace rooftop {

void ProgressionExperienceNotificationViewMediator::Show()
{
	_viewModel = GetViewModel(_views, _view);
	_listeners.push_back(_viewModel->ShowProgressionAnimationCompleted.Subscribe(
		[this] { OnShowProgressionAnimationCompleted(); }));
	_listeners.push_back(_viewModel->ShowLevelUpAnimationCompleted.Subscribe([this] { OnShowLevelUpAnimationCompleted(); }));
	_listeners.push_back(_viewModel->ChangeProgressionLevel.Subscribe([] { HapticPlayback::Play(HapticPreset::Success); }));
	_listeners.push_back(_viewModel->NotificationHidden.Subscribe([this] { Hide(); }));

	const ProgressionLevelInfo& before = _gain.Before;
	_level = before.Level;
	_viewModel->TotalExperienceGained.Set(_gain.ExperienceDifference);
	// From level 3 with 80 of 100 to level 5 with 30 of 200, the first bar runs from 80 to 100,
	// the next over all of level 4, the last from 0 to 30.
	Fill(before.ExperienceInLevel, HasLevelUp() ? before.ExperienceForNextLevel : _gain.After.ExperienceInLevel,
		before.ExperienceForNextLevel);
}

void ProgressionExperienceNotificationViewMediator::Hide()
{
	_listeners.clear();
	_flows.Stop();
	_views.Release(std::exchange(_view, {}));
	OnNotificationHidden.Raise(*this);
}

void ProgressionExperienceNotificationViewMediator::Fill(int from, int to, int full)
{
	_viewModel->CurrentLevelExperience.Set(from);
	_viewModel->CurrentLevelExperienceGained.Set(to);
	_viewModel->ExperienceForNextLevel.Set(full);
	_viewModel->CurrentLevel.Set(_level);
	_viewModel->ShowNotification.Execute();
}

void ProgressionExperienceNotificationViewMediator::OnShowProgressionAnimationCompleted()
{
	// _level moves with the animations, so this asks whether a level up is still to be shown.
	if (HasLevelUp())
	{
		_viewModel->ShowLevelUpAnimation.Execute(++_level);
		HighlightButton();
	}
	else
		_flows.Start(End());
}

Flow<> ProgressionExperienceNotificationViewMediator::End()
{
	if (_level > _gain.Before.Level)
	{
		co_await UpdatesUntil([this] { return !_shown.IsCurrentViewTalk(); }); // the window would end it unread
		TryTo("show a new level", [this] { ShowNewLevel(_level); }); // or no other notification would ever come
	}
	_viewModel->HideNotification.Execute();
}

void ProgressionExperienceNotificationViewMediator::OnShowLevelUpAnimationCompleted()
{
	const ProgressionLevelInfo& after = _gain.After;
	// _level is already raised here. A gain that ends with exactly 0 experience in its last level
	// has no bar left to fill and goes straight to the end.
	if (HasLevelUp())
	{
		const int full = GetLevelRequiredExperience(_level);
		Fill(0, full, full);
	}
	else if (after.ExperienceInLevel > 0)
		Fill(0, after.ExperienceInLevel, after.ExperienceForNextLevel);
	else
		OnShowProgressionAnimationCompleted();
}

int ProgressionExperienceNotificationViewMediator::ExperienceToNextLevel(const Progression& progression, int level)
{
	// The requirements are totals: 300 for level 4 and 500 for level 5 make a bar of 200 at level
	// 4.
	return progression.GetLevelExperienceRequired(level + 1) - progression.GetLevelExperienceRequired(level);
}

} // namespace rooftop
