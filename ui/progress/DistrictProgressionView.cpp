/*
 * Joins the district screen to its view model and hands animation requests to ViewAnimation.
 * OnBind gives each nested panel its own part of the view model and ties the close button to
 * Close. The open and fade animations share _sequence, so starting one ends the other.
 */
#include "ui/progress/DistrictProgressionView.h"

#include "engine/scene/SceneObject.h"
#include "ui/progress/DistrictProgressionHeaderButtonView.h"
#include "ui/progress/DistrictProgressionPanelsViews.h"
#include "ui/progress/DistrictProgressionRewardsView.h"
#include "ui/progress/DistrictProgressionViewAnimation.h"

namespace rooftop {

DESCRIBE_DERIVED(DistrictProgressionView, ViewBase, CloseButton, Background, HeaderButtonsView, ProgressView,
	CountersView, RewardsView, ViewAnimation)

void DistrictProgressionView::OnBind()
{
	DistrictProgressionViewModel& screen = *ViewModel();
	screen.StartMoneyTransform.Set(Object());
	BindChild(*HeaderButtonsView, screen.HeaderButtonsViewModel);
	BindChild(*ProgressView, screen.ProgressViewModel);
	BindChild(*CountersView, screen.CountersViewModel);
	BindChild(*RewardsView, screen.RewardsViewModel);
	OnClick(*CloseButton, screen.Close);
}

void DistrictProgressionView::PlayOpenAnimation(const CompleteAction& middleAction)
{
	// The earlier animation has to go first: its kill handler makes the content opaque, which
	// would undo the starting values of the new one.
	_sequence.Kill();
	_sequence = ViewAnimation->PlayOpenAnimation(middleAction);
}

void DistrictProgressionView::PlayFadeInOutAnimation(const CompleteAction& middleAction)
{
	_sequence.Kill();
	_sequence = ViewAnimation->PlayFadeInOutAnimation(middleAction);
}

void DistrictProgressionView::PlayBackgroundAnimation() { ViewAnimation->PlayBackgroundAnimation(); }

void DistrictProgressionView::ResetFade() { ViewAnimation->ResetFade(); }

} // namespace rooftop
