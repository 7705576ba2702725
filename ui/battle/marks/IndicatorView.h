#pragma once

#include "studio/routines/CoroutineContainer.h"
#include "ui/battle/marks/IndicatorViewModel.h"
#include "ui/core/View.h"

#include <optional>

namespace rooftop {

class AnimationPlayer;
class Camera;
class Image;
class Label;
class Rectangle;

// Lies over its target. Where that can't be seen it slides along the edge of the screen and points there.
class IndicatorView : public View<IndicatorView, IndicatorViewModel>
{
public:
	Ref<Rectangle> Root;
	Ref<Image> Icon;
	Ref<Image> Highlight;
	Ref<AnimationPlayer> HighlightAnimation;
	Ref<AnimationPlayer> AppearAnimation;
	Ref<AnimationPlayer> IconAnimation;
	Ref<Label> DistanceLabel;
	Ref<Label> TimerLabel;
	Ref<SceneObject> DirectionArrow;
	Ref<Image> ArrowImage;

	// Room at the edge of the screen, in units of the canvas.
	Vector2 ArrowOffset;
	Vector2 IconSize;
	Vector2 ScreenBoundsOffset;
	Vector2 EllipseOffset;

	void SetIcon(const SpriteAssetId& icon);
	void SetHighlightIcon(const SpriteAssetId& icon);
	void SetIsHide(bool isHidden) { SetAlpha(isHidden ? 0 : 1); }
	void SetShowArrow(bool isShown);
	void SetHighlightClip(const std::shared_ptr<const AnimationClip>& clip);
	void SetHighlightColor(const Color& color);
	void SetArrowColor(const Color& color);
	void SetIconColor(const Color& color);
	void SetDistancePosition(Vector2 position);
	void SetPlayAppearAnimation(bool isPlayed);
	void SetPlayIconAnimation(bool isPlayed);
	void SetPlayHighlightAnimation(bool isPlayed);
	void SetRootOffset(Vector2 offset);
	void SetIsFiltered(bool) { SetAlpha(1); }

	// Brings the marker to its place for this frame.
	void Follow(const Camera& camera, Vector2 canvasSize);

	void WhenCreated() override;
	void WhenEnabled() override;
	void WhenStarted() override { _inset = {}; }

	DESCRIBED(IndicatorView)

protected:
	void OnBind() override;

private:
	void MoveTo(Vector2 place);
	Vector2 FindEdge(Vector2 way, Vector2 canvasSize) const;
	void ShowTimer(bool isOnScreen);
	void ShowDistance(bool isOnScreen);
	void SetAlpha(float alpha);
	void PlayWhenItHasAppeared(const Ref<AnimationPlayer>& animation, CoroutineContainer& waiting, bool isPlayed);
	Flow<> PlayLater(Ref<AnimationPlayer> animation);

	Vector2 _inset; // of the picture and the arrow. The first time that it is used it goes up to the edge.
	Ref<Rectangle> _place; // its own
	float _shownDistance = -1;
	std::vector<std::pair<Ref<SceneObject>, Vector3>> _sizes; // of what pulses, as authored
	CoroutineContainer _icon;
	CoroutineContainer _highlight;
};

} // namespace rooftop
