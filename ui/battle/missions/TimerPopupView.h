#pragma once

#include "ui/battle/missions/TimerPopupViewModel.h"
#include "ui/core/View.h"

namespace rooftop {

class AnimationPlayer;
class Label;

// Warns in the last ten seconds, and when there are none left.
class TimerPopupView : public View<TimerPopupView, TimerPopupViewModel>
{
public:
	Ref<SceneObject> TimerRoot;
	Ref<Label> TimerLabel;
	Ref<AnimationPlayer> TimerAnimation;
	std::string Below10AnimationName;
	std::string Below0AnimationName;
	float DecimalsAfter = 0; // seconds; from there on it shows hundredths

	void SetTime(float seconds);
	void SetIsActive(bool isActive);
	void Hide(const CompleteAction& done) override;

	DESCRIBED(TimerPopupView)

private:
	void StopWarning();
};

} // namespace rooftop
