#pragma once

#include "base/maths/Vector2.h"
#include "ui/battle/input/SkillInputViewModel.h"
#include "ui/core/PopupViewModelBase.h"

#include <string>
#include <vector>

namespace rooftop {

// The joystick, the area that turns the camera, and the buttons of actions. There is one for the whole run.
struct InputPopupViewModel : PopupViewModelBase
{
	Property<bool> IsHeroSenseButtonActive;          // highlighted
	Property<bool> IsHeroSenseButtonAnimationPlayed; // asks for attention
	Property<bool> IsPerformanceTrackingDataEnabled;
	Property<std::string> PerformanceTrackingData;
	Property<Vector2> JoystickPosition;              // where it rests

	// What the fingers did in the last frame. While the popup is hidden they are zero and false.
	Property<Vector2> Direction;                     // of the joystick
	Property<Vector2> Rotation;                      // of the camera
	Property<bool> IsScreenTouched;                  // the camera is being turned

	Collection<std::shared_ptr<SkillInputViewModel>> Skills;

	ActionCommand Clear;                             // no skill buttons are left, nor that of the hero sense
	ActionCommand SetAllButtonsEnabled;              // these two also the joystick
	ActionCommand SetAllButtonsDisabled;
	ActionCommand HideAllButtons;                    // the joystick stays, but doesn't answer
	ActionCommand ShowAllButtons;
	ActionCommand ReleaseInput;                      // every touch is let go of
	ActionCommand OnHeroSenseButtonClick;
	ActionCommand PlayHaptic;
	ActionCommand RefreshButtonsVisibility;
	NotifyCommand<bool> SetHeroSenseButtonVisibility;
	NotifyCommand<std::vector<std::string>> SetButtonsEnabled; // the buttons of these families of skills

	SHOWN_WITH(PopupViewModelBase, IsHeroSenseButtonActive, IsHeroSenseButtonAnimationPlayed,
		(IsPerformanceTrackingDataEnabled, PerformanceTrackingData), PerformanceTrackingData, JoystickPosition,
		(Skills, Skill), Clear, SetAllButtonsEnabled, SetAllButtonsDisabled, HideAllButtons, ShowAllButtons, ReleaseInput,
		SetHeroSenseButtonVisibility, SetButtonsEnabled)
};

} // namespace rooftop
