#pragma once

#include "base/Ref.h"
#include "base/records/Describe.h"
#include "engine/scene/Component.h"

#include <memory>
#include <string>
#include <vector>

namespace rooftop {

class IComponentViewFactory;
class SkillInputView;
struct SkillInputViewModel;

// A button with a place of its own for certain families of skills.
struct SkillButtonPrepared
{
	List<std::string> SkillFamily = Empty;
	Ref<SkillInputView> Button;
	Ref<SkillInputView> AdditionalButton; // shows and does the same; may be missing

	DESCRIBED(SkillButtonPrepared)
};

// One layout of the skill buttons. Families without a button of their own get the next free slot.
class InputPopupSkillsViewVariant : public Component
{
public:
	List<SkillButtonPrepared> PreparedButtons = Empty;
	List<Ref<SceneObject>> SlotsForSkills = Empty;

	void AddSkill(IComponentViewFactory& factory, const std::shared_ptr<SkillInputViewModel>& model);
	void Clear(IComponentViewFactory& factory);

	// These leave additional buttons and the view models alone.
	void SetAllButtonsEnabled(bool areEnabled);
	void SetAllButtonsVisible(bool areVisible);
	void SetButtonsEnabled(const std::vector<std::string>& families); // and visible

	// Lets go of all buttons that are held, as if their fingers were lifted.
	void ResetButtons();

	DESCRIBED(InputPopupSkillsViewVariant)

private:
	template<class Act> void ForAllPrepared(Act act) const;
	SceneObject& FindFreeSlot() const;

	std::vector<Ref<SkillInputView>> _skills;     // in use
	std::vector<Ref<SkillInputView>> _slotSkills; // those of them that the factory gave
};

} // namespace rooftop
