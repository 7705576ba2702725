/*
 * Keeps a health bar over a point in the world and decides whether it can be seen. SetHeadPosition
 * stores the point; UpdatePosition first turns the bar on or off by the distance to the player,
 * then moves it on the canvas and checks the edges of the screen. Distance switches the whole
 * object, but the edges and invisibility only change the opacity, so a bar off screen goes on
 * following.
 */
#include "ui/battle/bars/HealthBarView.h"

#include "engine/cameras/Camera.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/frame/FrameLoop.h"
#include "engine/rendering/Screen.h"
#include "studio/canvas/UiUtility.h"
#include "ui/battle/bars/ShieldCells.h"
#include "ui/views/IComponentViewFactory.h"
#include "ui/widgets/HealthBar.h"
#include "ui/widgets/HealthBarConfiguration.h"

namespace rooftop {

DESCRIBE_DERIVED(HealthBarView, ViewBase, (AttackIcon, Optional), HeadOffset, HealthView, ShieldViews, MoveSpeed)

void HealthBarView::WhenEnabled()
{
	if (!_anchorCanvas)
		_anchorCanvas = Canvas::FindAbove(Object());
}

void HealthBarView::SetHealth(float health) { HealthView->SetHealthImpact(health); }

// Without a shield the health is only seen from the next hit on.
void HealthBarView::SetShield(float points)
{
	ShowShield(ShieldViews, points);
	HealthView->SetIsVisible(points > 0);
}

void HealthBarView::SetHasAttackToken(bool hasToken)
{
	if (AttackIcon)
		AttackIcon->SetActive(hasToken);
}

void HealthBarView::SetIsInvisible(bool isInvisible)
{
	// Takes effect at once, without the delay that FollowScreen keeps.
	_isInvisible = isInvisible;
	ShowOrHide();
}

void HealthBarView::SetConfiguration(const std::shared_ptr<const HealthBarConfiguration>& configuration)
{
	HealthView->SetConfiguration(configuration);
	// With 0 no distance counts as near, so a bar with a known player is switched off.
	_distanceToHide = configuration ? configuration->DistanceToHide : 0;
}

void HealthBarView::SetShieldConfiguration(const std::shared_ptr<const HealthBarConfiguration>& configuration)
{
	for (const Ref<HealthBar>& cell : ShieldViews)
		cell->SetConfiguration(configuration);
}

void HealthBarView::Init(const Vector3& position, const Ref<Camera>& camera)
{
	SetHeadPosition(position);
	Object().SetPosition(UiUtility::WorldToUISpace(_anchorCanvas.Get(), camera.Get(), _lastPosition));
}

void HealthBarView::UpdatePosition(const Ref<Camera>& camera)
{
	// Comes before the check for an active object, so that a bar switched on here can move in the
	// same call.
	if (_player)
		Object().SetActive((_lastPosition - _player->Position()).SquaredLength() < _distanceToHide * _distanceToHide);
	if (!camera || !_anchorCanvas || !Object().IsActiveInHierarchy())
		return;
	const Vector3 target = UiUtility::WorldToUISpace(_anchorCanvas.Get(), camera.Get(), _lastPosition);
	if (Object().Position() != target)
		Object().SetPosition(MoveTowards(Object().Position(), target, MoveSpeed));
	const Screen& screen = Screen::Current();
	FollowScreen(target.z >= 0 && target.x >= 0 && target.x < static_cast<float>(screen.Width) && target.y >= 0
		&& target.y < static_cast<float>(screen.Height));
}

// An enemy who is at the edge of the screen only for a moment doesn't make his bar flicker.
void HealthBarView::FollowScreen(bool isOnScreen)
{
	constexpr float Delay = 0.1f; // seconds
	// This is the time left. Crossings meanwhile don't restart it; in the end the side that was
	// last noted counts. With frames of 0.03 seconds, 0.1 runs out in the fourth.
	if (_timeToShowOrHide > 0)
	{
		_timeToShowOrHide -= FrameLoop::Current().Time().DeltaTime();
		if (_timeToShowOrHide <= 0)
			ShowOrHide();
	}
	// A crossing in the very call in which the time ran out starts a new delay, so it isn't
	// missed.
	if (std::exchange(_isOnScreen, isOnScreen) != isOnScreen && _timeToShowOrHide <= 0)
		_timeToShowOrHide = Delay;
}

void HealthBarView::ShowOrHide() { CanvasGroup->Opacity = _isOnScreen && !_isInvisible ? 1 : 0; }

} // namespace rooftop
