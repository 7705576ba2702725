#pragma once

#include "base/events/Event.h"
#include "base/maths/Color.h"
#include "engine/animation/ClipListener.h"
#include "engine/scene/Component.h"

namespace rooftop {

class AnimationPlayer;
class Button;
class Image;

// The button by which the hero looks for what is of interest nearby. Its animation asks for attention.
class HeroSenseInputView : public Component, public ClipListener
{
public:
	Ref<Image> MainIcon;
	Color ActiveBackrgoundColor = {1, 1, 1, 1};
	Color DisabledBackrgoundColor = {1, 1, 1, 1}; // while it is highlighted
	Ref<AnimationPlayer> Animation;               // calls `PlayHaptic`
	Ref<rooftop::Button> Button;

	Event<> OnPlayHaptic; // twice at most until the animation is stopped

	void SetIsActive(bool isActive);
	void SetIsVisible(bool isVisible);
	void PlayAnimation(bool isPlayed);

	void WhenEnabled() override { ShowAnimation(); }

	CALLED_BY_CONTENT(PlayHaptic)

	DESCRIBED(HeroSenseInputView)

private:
	static constexpr int HapticPlayCount = 2;

	void PlayHaptic();
	void ShowAnimation();
	void StopAnimation();

	bool _isActive = false;
	bool _isAnimationPlay = false;
	int _hapticPlayCounter = 0;
};

} // namespace rooftop
