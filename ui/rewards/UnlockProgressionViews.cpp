/*
 * Runs the reveal of the second district. Enabling the view sets the blend to 1 and triggers the
 * animator; the animation then calls back to change the text, to fade the blend out and to start
 * the button's pulse.
 */
#include "ui/rewards/UnlockProgressionViews.h"

#include "engine/animation/Animator.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/LocalizedLabel.h"
#include "engine/rendering/Material.h"
#include "engine/scene/SceneObject.h"
#include "studio/tweens/TweenUtility.h"
#include "ui/widgets/Sparkle.h"

namespace rooftop {

DESCRIBE_DERIVED(UnlockBattlePassView, ViewBase, Button)
DESCRIBE_DERIVED(UnlockBusinessProgressionView, ViewBase, Button)
DESCRIBE_DERIVED(UnlockChinatownProgressionView, ViewBase, Background, Animator, Button, ButtonScaleConfig, Sparkle,
	LockText, UnlockedString)

void UnlockChinatownProgressionView::WhenEnabled()
{
	SetBlend(1);
	Animator->SetTrigger("Start");
}

void UnlockChinatownProgressionView::ChangeText() { LockText->SetTerm(UnlockedString.Term()); }

void UnlockChinatownProgressionView::EndBlur()
{
	// `part` runs from 0 to 1, so the blend falls from 1 to 0 in half a second; after 0.25 seconds
	// it is 0.5. Unscaled time keeps this going while game time is stopped.
	Tween blur = Tween::Run(0.5f, [this](float part) { SetBlend(1 - part); });
	blur.SetEase(Ease::Linear).SetUnscaled().SetTarget(*this);
}

void UnlockChinatownProgressionView::SetBlend(float blend)
{
	static const ShaderProperty property("_Blend");
	Background->OwnMaterial().Floats[property] = blend;
}

void UnlockChinatownProgressionView::StartButtonAnimation()
{
	// A second call would otherwise leave two loops scaling the same button.
	_buttonScale.Kill();
	_buttonScale = TweenUtility::StartLoopScaling(Button->Object(), ButtonScaleConfig, Vector3::One);
	Sparkle->Play();
}

} // namespace rooftop
