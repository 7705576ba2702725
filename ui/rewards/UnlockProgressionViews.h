/*
 * Declares the views that announce progress, each closed by its one button through the view
 * model's `Close`. Two of them do nothing more. The third is also driven by an animation, which
 * calls its public methods in turn, and it keeps a looping button tween that has to end with the
 * view.
 */
#pragma once

#include "engine/animation/ClipListener.h"
#include "engine/localisation/LocalizedString.h"
#include "engine/tween/Sequence.h"
#include "studio/tweens/AnimationConfigs.h"
#include "ui/core/View.h"
#include "ui/rewards/UnlockProgressionViewModels.h"

namespace rooftop {

class Animator;
class Image;
class LocalizedLabel;
class Sparkle;

class UnlockBattlePassView : public View<UnlockBattlePassView, UnlockBattlePassViewModel>
{
public:
	Ref<rooftop::Button> Button;

	DESCRIBED(UnlockBattlePassView)

protected:
	void OnBind() override { OnClick(*Button, ViewModel()->Close); }
};

class UnlockBusinessProgressionView : public View<UnlockBusinessProgressionView, UnlockBusinessProgressionViewModel>
{
public:
	Ref<rooftop::Button> Button;

	DESCRIBED(UnlockBusinessProgressionView)

protected:
	void OnBind() override { OnClick(*Button, ViewModel()->Close); }
};

// The district appears out of a blur, step by step as an animation tells.
class UnlockChinatownProgressionView
	: public View<UnlockChinatownProgressionView, UnlockChinatownProgressionViewModel>, public ClipListener
{
public:
	Ref<Image> Background;                 // its material knows "_Blend"
	Ref<rooftop::Animator> Animator;
	Ref<rooftop::Button> Button;
	ScaleAnimationConfig ButtonScaleConfig;
	Ref<rooftop::Sparkle> Sparkle;         // runs over the button
	Ref<LocalizedLabel> LockText;
	LocalizedString UnlockedString;

	// Called by the animation.
	void ChangeText();
	// Leaves the blend at 0; the next enabling sets it back to 1.
	void EndBlur();
	void StartButtonAnimation();
	// Content refers to these methods by name, so renaming one means changing the animation too.
	CALLED_BY_CONTENT(ChangeText, EndBlur, StartButtonAnimation)

	void WhenEnabled() override;
	// The pulse loops without an end of its own, so it is stopped here. The view can also be
	// disabled before the animation has started the pulse.
	void WhenDisabled() override { _buttonScale.Kill(); }

	DESCRIBED(UnlockChinatownProgressionView)

protected:
	void OnBind() override { OnClick(*Button, ViewModel()->Close); }

private:
	void SetBlend(float blend);

	// Kept so that a restart or a disabled view can stop the pulse.
	Sequence _buttonScale;
};

} // namespace rooftop
