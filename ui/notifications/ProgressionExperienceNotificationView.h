#pragma once

#include "base/maths/Vector3.h"
#include "engine/tween/Sequence.h"
#include "ui/core/NotificationViewBase.h"

namespace rooftop {

class CanvasGroup;
class Image;
class Label;
class Slider;
struct ProgressionExperienceNotificationViewModel;

// A bar of experience, and beside it the gain. It appears with the first fill and stays until it is told to hide.
class ProgressionExperienceNotificationView : public NotificationViewBase
{
public:
	Ref<Label> CurrentLevel;
	Ref<Label> CurrentExperience;
	Ref<Slider> ExperienceProgress;
	Ref<Image> SliderFill;
	Ref<rooftop::CanvasGroup> ExperienceWrapper; // holds the gain, above its place
	Ref<Label> ExperienceText;

	void ShowNotification();
	void ShowLevelUpAnimation(int nextLevel);
	void HideNotification();

	DESCRIBED(ProgressionExperienceNotificationView)

protected:
	void OnUnbind() override;

private:
	ProgressionExperienceNotificationViewModel& Gain() const;
	void Begin();
	void Enter();

	Sequence _sequence;
	bool _isProgressActive = false;
	Vector3 _placeOfTheGain;        // at rest
};

} // namespace rooftop
