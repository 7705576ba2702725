/*
 * Places a marker on the canvas each time Follow is called. The target's position goes from the
 * world to the viewport and on to canvas units from the middle; out of view, FindEdge gives a
 * place near the border and the arrow is turned. Timer and distance are brought up to date in the
 * same call, so they stand still while the marker is hidden or filtered. Hiding, filtering, timer
 * and distance share one opacity through SetAlpha, where the last call wins.
 */
#include "ui/battle/marks/IndicatorView.h"

#include "base/maths/Maths.h"
#include "engine/animation/AnimationPlayer.h"
#include "engine/cameras/Camera.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/canvas/Rectangle.h"
#include "engine/flow/Waits.h"
#include "engine/frame/FrameLoop.h"
#include "engine/scene/SceneObject.h"
#include "studio/canvas/IntegerText.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(IndicatorView, ViewBase, Root, Icon, Highlight, HighlightAnimation, AppearAnimation, IconAnimation,
	DistanceLabel, TimerLabel, DirectionArrow, ArrowImage, ArrowOffset, IconSize, ScreenBoundsOffset, EllipseOffset)

// --- How it looks

void IndicatorView::SetIcon(const SpriteAssetId& icon)
{
	if (icon.IsMissing())
		return;
	Icon->Sprite = icon;
	Icon->SetNativeSize();
	// This leaves out the room for the arrow, so SetShowArrow(true) has to come later to add it.
	_inset = IconSize;
}

void IndicatorView::SetHighlightIcon(const SpriteAssetId& icon)
{
	if (!icon.IsMissing())
		Highlight->Sprite = icon;
}

void IndicatorView::SetShowArrow(bool isShown)
{
	if (isShown)
		_inset = IconSize + ArrowOffset;
}

void IndicatorView::SetHighlightClip(const std::shared_ptr<const AnimationClip>& clip) { HighlightAnimation->Clip = clip; }
void IndicatorView::SetHighlightColor(const Color& color) { Highlight->Color = color; }
void IndicatorView::SetArrowColor(const Color& color) { ArrowImage->Color = color; }
void IndicatorView::SetIconColor(const Color& color) { Icon->Color = color; }
void IndicatorView::SetRootOffset(Vector2 offset) { Root->SetPosition(offset); }

void IndicatorView::SetDistancePosition(Vector2 position)
{
	DistanceLabel->Object().Find<Rectangle>()->SetPosition(position);
}

void IndicatorView::SetAlpha(float alpha) { CanvasGroup->Opacity = ViewModel()->IsFiltered.Value() ? 0 : alpha; }

// --- How it moves

void IndicatorView::WhenCreated()
{
	for (SceneObject* part : {&Root->Object(), &Icon->Object(), &Highlight->Object()})
		_sizes.emplace_back(*part, part->LocalScale());
}

// Its last target left behind the sizes in which its pulses were stopped.
void IndicatorView::OnBind()
{
	// No real distance is within 0.1 of -1, so the first one is written to the label.
	_shownDistance = -1;
	for (const auto& [part, size] : _sizes)
		part->SetLocalScale(size);
}

void IndicatorView::WhenEnabled()
{
	if (ViewModel() && !ViewModel()->IsHide.Value())
		HighlightAnimation->Play();
}

void IndicatorView::SetPlayAppearAnimation(bool isPlayed)
{
	if (isPlayed)
		AppearAnimation->Play();
	else
		AppearAnimation->Stop();
}

void IndicatorView::SetPlayIconAnimation(bool isPlayed) { PlayWhenItHasAppeared(IconAnimation, _icon, isPlayed); }

void IndicatorView::SetPlayHighlightAnimation(bool isPlayed)
{
	PlayWhenItHasAppeared(HighlightAnimation, _highlight, isPlayed);
}

void IndicatorView::PlayWhenItHasAppeared(const Ref<AnimationPlayer>& animation, CoroutineContainer& waiting, bool isPlayed)
{
	// An earlier wait must not start the animation after a later call has stopped it.
	waiting.Stop();
	if (!isPlayed)
		return animation->Stop();
	if (!AppearAnimation->IsPlaying())
		return animation->Play();
	waiting.Start(PlayLater(animation));
}

// The animation is taken by value, since the routine outlives the call that started it.
Flow<> IndicatorView::PlayLater(Ref<AnimationPlayer> animation)
{
	co_await Until([this] { return !AppearAnimation->IsPlaying(); });
	animation->Play();
}

// --- Where it lies

void IndicatorView::Follow(const Camera& camera, Vector2 canvasSize)
{
	const IndicatorViewModel& mark = *ViewModel();
	const SceneObject* target = mark.Target.Value().Get();
	if (!target || mark.IsHide.Value() || mark.IsFiltered.Value()) // nobody sees the marker
		return;
	const Vector2 offset = mark.Offset.Value();
	const Vector3 seen = camera.WorldToViewport(target->Position() + Vector3{offset.x, offset.y, 0});
	// Seen at (0.75, 0.5) on a canvas of 1920 by 1080, the target lies at (480, 0).
	const Vector2 way = {(seen.x - 0.5f) * canvasSize.x, (seen.y - 0.5f) * canvasSize.y}; // from the middle
	const bool isOnScreen = seen.z > 0 && seen.x >= 0 && seen.x < 1 && seen.y >= 0 && seen.y < 1;
	const Vector2 towards = seen.z < 0 ? -way : way; // what is behind the camera is seen the other way round
	DirectionArrow->SetActive(!isOnScreen && mark.ShowArrow.Value());
	Icon->SetEnabled(isOnScreen || mark.ShowIconOffscreen);
	MoveTo(isOnScreen ? way : FindEdge(towards, canvasSize));
	// The 90 is taken off because the unturned arrow points up: towards (0, 1) gives 0, and
	// towards (1, 0) gives -90.
	if (!isOnScreen)
		DirectionArrow->SetLocalRotation(
			Quaternion::FromEuler({0, 0, Atan2(towards.y, towards.x) * DegreesPerRadian - 90}));
	if (mark.ShowTimer.Value())
		ShowTimer(isOnScreen);
	// This comes last, so its opacity outweighs that of the timer if both are shown.
	if (mark.ShowDistance.Value())
		ShowDistance(isOnScreen);
}

void IndicatorView::MoveTo(Vector2 place)
{
	if (!_place)
		_place = Object().Find<Rectangle>();
	if (_place->Position() != place)
		_place->SetPosition(place);
}

// From the middle in the given direction to the edge of the screen, and from there onto an ellipse.
Vector2 IndicatorView::FindEdge(Vector2 way, Vector2 canvasSize) const
{
	// With a canvas of 1920 by 1080 and an inset of 120 by 80 the bounds are 900 and 500. A way of
	// (300, 400) has slope 4/3 and meets the right side at 1200, which is too high, so the top is
	// taken instead: (375, 500). A way of zero ends in the middle of the left side.
	const Vector2 bounds = (canvasSize - _inset) / 2;
	Vector2 edge = {way.x > 0 ? bounds.x : -bounds.x, 0};
	const float slope = way.x == 0 ? 0 : way.y / way.x;
	edge.y = edge.x * slope;
	if (way.x == 0 && way.y != 0)
		edge = {0, way.y > 0 ? bounds.y : -bounds.y};
	else if (std::abs(edge.y) > bounds.y)
		edge = {std::copysign(bounds.y, edge.y) / slope, std::copysign(bounds.y, edge.y)};

	const Vector2 axes = (canvasSize - EllipseOffset * 2 - _inset) / 2;
	const float length = std::hypot(axes.x * edge.y, axes.y * edge.x);
	// Here the line from the middle to the edge crosses the ellipse. With an EllipseOffset of 0
	// the axes are 900 and 500, and the edge (375, 500) comes to about (346, 462), still in the
	// same direction.
	const float x = length > 0 ? edge.x * axes.x * axes.y / length : 0;
	const float share = x / axes.x;
	// Rounding can bring the share just over 1, and the root of a negative number would be NaN.
	const float height = axes.y * std::sqrt(std::max(0.0f, 1 - share * share));
	return Vector2{x, std::clamp(edge.y, -height, height)} + ScreenBoundsOffset;
}

// The timer is seen only while the target is off the screen. It goes on below 0.
void IndicatorView::ShowTimer(bool isOnScreen)
{
	SetAlpha(isOnScreen ? 0 : 1);
	TimerLabel->SetNumber(static_cast<int>(ViewModel()->Timer));
	ViewModel()->Timer -= FrameLoop::Current().Time().DeltaTime();
}

void IndicatorView::ShowDistance(bool isOnScreen)
{
	constexpr float SmallestChange = 0.1f; // metres
	const IndicatorViewModel& mark = *ViewModel();
	const SceneObject* player = mark.PlayerTransform.Value().Get();
	if (mark.IsFiltered.Value() || !player)
		return;
	const float distance = (mark.Target.Value()->Position() - player->Position()).Length();
	DistanceLabel->Object().SetActive(
		isOnScreen ? distance >= mark.MinDistanceShowDistance : mark.ShowDistanceOffScreen);
	SetAlpha(distance > mark.MinIndicatorShowDistance ? 1 : 0);
	// Compared with the distance last written, not last measured, so slow steps add up: after 10,
	// 10.06 is passed over and 10.12 is written.
	if (std::abs(_shownDistance - distance) < SmallestChange)
		return;
	_shownDistance = distance;
	TimerLabel->Object().SetActive(false);
	IntegerText::SetText(*DistanceLabel, static_cast<int>(std::nearbyint(distance)), {}, "m");
}

} // namespace rooftop
