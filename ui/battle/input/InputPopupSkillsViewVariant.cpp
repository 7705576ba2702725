/*
 * Places skill buttons in one layout and acts on them as a group. A skill is bound to the prepared
 * button of its family, or else gets a view from the factory in a slot. `_skills` lists the main
 * buttons in use of both kinds, while `_slotSkills` remembers which must go back to the factory.
 */
#include "ui/battle/input/InputPopupSkillsViewVariant.h"

#include "engine/scene/SceneObject.h"
#include "ui/battle/input/SkillInputView.h"
#include "ui/views/IComponentViewFactory.h"

#include <algorithm>

namespace rooftop {

DESCRIBE(SkillButtonPrepared, SkillFamily, Button, AdditionalButton)
DESCRIBE_DERIVED(InputPopupSkillsViewVariant, Component, PreparedButtons, SlotsForSkills)

void InputPopupSkillsViewVariant::AddSkill(IComponentViewFactory& factory,
	const std::shared_ptr<SkillInputViewModel>& model)
{
	// If a family is listed in two entries, the first one wins.
	const auto* prepared = std::ranges::find_if(PreparedButtons, [&](const SkillButtonPrepared& button) {
		return std::ranges::find(button.SkillFamily, model->SkillFamily.Value()) != button.SkillFamily.end();
	});
	if (prepared == PreparedButtons.end())
	{
		// Goes into both lists: `_skills` for switching it on and off, `_slotSkills` for its
		// release.
		_skills.push_back(_slotSkills.emplace_back(factory.Get<SkillInputView>(model, FindFreeSlot())));
		return;
	}
	_skills.push_back(prepared->Button);
	prepared->Button->Bind(model);
	if (prepared->AdditionalButton)
		prepared->AdditionalButton->Bind(model);
}

// A slot counts as free while it has no children. When all are taken, the layout's own object
// serves as the parent: with two slots, a third such skill is put directly under it.
SceneObject& InputPopupSkillsViewVariant::FindFreeSlot() const
{
	for (const Ref<SceneObject>& slot : SlotsForSkills)
		if (slot->ChildCount() == 0)
			return *slot;
	return Object();
}

void InputPopupSkillsViewVariant::Clear(IComponentViewFactory& factory)
{
	// Prepared buttons belong to the layout, so they are unbound and hidden for reuse, not
	// released.
	ForAllPrepared([](SkillInputView& button) {
		button.Unbind();
		button.SetIsVisible(false);
	});
	// The list is emptied before the first release, so it doesn't keep views that were given back.
	for (const Ref<SkillInputView>& skill : std::exchange(_slotSkills, {}))
		factory.Release(skill);
	_skills.clear();
}

void InputPopupSkillsViewVariant::SetAllButtonsEnabled(bool areEnabled)
{
	for (const Ref<SkillInputView>& skill : _skills)
		skill->SetIsEnabled(areEnabled);
}

void InputPopupSkillsViewVariant::SetAllButtonsVisible(bool areVisible)
{
	for (const Ref<SkillInputView>& skill : _skills)
		skill->SetIsVisible(areVisible);
}

// Buttons of other families keep their state. To leave just these usable, disable or hide all of
// them first.
void InputPopupSkillsViewVariant::SetButtonsEnabled(const std::vector<std::string>& families)
{
	for (const Ref<SkillInputView>& skill : _skills)
		if (std::ranges::find(families, skill->SkillFamily) != families.end())
		{
			skill->SetIsEnabled(true);
			skill->SetIsVisible(true);
		}
}

void InputPopupSkillsViewVariant::ResetButtons()
{
	// Covers prepared buttons that have no skill at the moment, and the additional ones, which
	// `_skills` doesn't hold.
	ForAllPrepared([](SkillInputView& button) { button.Reset(); });
	for (const Ref<SkillInputView>& skill : _slotSkills)
		skill->Reset();
}

template<class Act>
void InputPopupSkillsViewVariant::ForAllPrepared(Act act) const
{
	for (const SkillButtonPrepared& prepared : PreparedButtons)
		for (const Ref<SkillInputView>& button : {prepared.Button, prepared.AdditionalButton})
			if (button)
				act(*button);
}

} // namespace rooftop
