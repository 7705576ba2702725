#pragma once

#include "studio/routines/CoroutineContainer.h"
#include "ui/battle/messages/HitsDamageViewModel.h"
#include "ui/core/View.h"

namespace rooftop {

class StepCounter;

// The counter of hits. It vanishes by itself some time after the last hit.
class HitsDamageView : public View<HitsDamageView, HitsDamageViewModel>
{
public:
	Ref<StepCounter> Counter;
	float AutoHideTime = 0;          // seconds after the last hit
	float HideAnimationDuration = 0; // of the whole
	float ItemHideDelay = 0.1f;      // between two marks
	float ItemHideDuration = 0.1f;

	void SetDamageMultiplier(float multiplier);
	void SetMaxItemsCount(int count);
	void SetCurrentItemIndex(int index);

	void WhenEnabled() override; // begins anew

	DESCRIBED(HitsDamageView)

private:
	Flow<> HideLater();
	void StartFade(rooftop::CanvasGroup& group, float duration);
	static Flow<> Fade(rooftop::CanvasGroup& group, float duration);

	int _maxItemsCount = 0;
	CoroutineContainer _autoHide;
};

} // namespace rooftop
