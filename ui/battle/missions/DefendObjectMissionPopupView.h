#pragma once

#include "ui/battle/missions/DefendObjectMissionPopupViewModel.h"
#include "ui/core/View.h"

namespace rooftop {

class Image;
class LocalizedLabel;
class Slider;

// Shows how long something has to be defended, and in what state it is.
class DefendObjectMissionPopupView : public View<DefendObjectMissionPopupView, DefendObjectMissionPopupViewModel>
{
public:
	Ref<SceneObject> RootPopup;
	Ref<Image> UnitImage;
	Ref<LocalizedLabel> UnitName;
	Ref<LocalizedLabel> ProgressLabel; // with the part of the time that is over, in percent
	Ref<Slider> HealthBar;

	void SetTimeLeft(float seconds);
	void SetHealth(float health);
	void EnablePopup(bool isEnabled);

	DESCRIBED(DefendObjectMissionPopupView)
};

} // namespace rooftop
