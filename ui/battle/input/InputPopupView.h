/*
 * Declares the popup for the joystick, the rotation area, the skill buttons and the hero sense
 * button. Requests come in through the public setters and commands, and input leaves through
 * `Tell`, which writes it to the view model. Everything about skills goes through `Skills()`, so
 * the class itself doesn't depend on the layout in use.
 */
#pragma once

#include "engine/canvas/Label.h"
#include "ui/battle/input/InputPopupViewModel.h"
#include "ui/core/View.h"

namespace rooftop {

class HeroSenseInputView;
class InputPopupSkillsViewVariant;
class Joystick;
class RotationJoystick;

// Tells authors which layout is which. The game doesn't read it.
enum class SkillsViewVariantName
{
	Old = 0,
	New = 1,
	Compact = 2,
	LargeButtons = 3,
};
ENUM(SkillsViewVariantName, Old, New, Compact, LargeButtons)

struct SkillsViewVariant
{
	SkillsViewVariantName Name = SkillsViewVariantName::Old;
	Ref<InputPopupSkillsViewVariant> View;

	DESCRIBED(SkillsViewVariant)
};

// Every touch that steers the hero comes in here.
class InputPopupView : public View<InputPopupView, InputPopupViewModel>
{
public:
	// Qualified with the namespace, because the member has the same name as its type.
	Ref<rooftop::Joystick> Joystick;
	Ref<rooftop::RotationJoystick> RotationJoystick;
	List<SkillsViewVariant> SkillsViewVariants = Empty; // the first one is used
	Ref<HeroSenseInputView> HeroSense;
	Ref<Label> PerformanceTrackingData;

	// These names follow the entries in the view model's `SHOWN_WITH`: `JoystickPosition` belongs
	// to `SetJoystickPosition`, and `Skills`, with `Skill` as its second name, to `AddSkill`.
	// Rename both sides together.
	void SetIsHeroSenseButtonActive(bool isActive);
	void SetIsHeroSenseButtonAnimationPlayed(bool isPlayed);
	void SetJoystickPosition(Vector2 position);

	void AddSkill(const std::shared_ptr<SkillInputViewModel>& skill);
	void RemoveSkill(const std::shared_ptr<SkillInputViewModel>&) {} // `Clear` takes them all at once
	void Clear();

	void SetAllButtonsEnabled();
	void SetAllButtonsDisabled();
	void HideAllButtons();
	void ShowAllButtons();
	void SetHeroSenseButtonVisibility(bool isVisible);
	void SetButtonsEnabled(const std::vector<std::string>& families);
	void ReleaseInput();

	void Hide(const CompleteAction& completeAction) override;
	void LateUpdate() override;

	DESCRIBED(InputPopupView)

protected:
	void OnBind() override;

private:
	// Needs at least one variant with its `View` set; neither is checked.
	InputPopupSkillsViewVariant& Skills() const { return *SkillsViewVariants[0].View; }
	void SetJoystickEnabled(bool isEnabled);
	void Tell(Vector2 direction, Vector2 rotation, bool isScreenTouched);
};

} // namespace rooftop
