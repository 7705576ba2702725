/*
 * Shows one step of a skill's use: a label for the kind of press, with copies of an icon or a
 * counter beside it. OnBind rebuilds it all from the model, whose fields are plain values, so a
 * later change shows only after another bind.
 */
#include "ui/heroes/SkillComboView.h"

#include "base/text/Format.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/canvas/LocalizedLabel.h"
#include "engine/scene/Scenes.h"

namespace rooftop {

DESCRIBE_DERIVED(SkillComboView, ViewBase, Label, PassiveString, TapString, HoldString, BeforeZipString, Icon, Parent,
	Counter, CounterFormat)

void SkillComboView::OnBind()
{
	// Removes the copies of the last binding, which would otherwise pile up. The exchange leaves
	// _icons empty for the new ones.
	for (const Ref<SceneObject>& icon : std::exchange(_icons, {}))
		if (icon)
			icon->Destroy();
	const SkillComboViewModel& combo = *ViewModel();
	Label->SetTerm(FindTerm());
	Counter->Object().SetActive(!combo.IsPassive);
	if (combo.IsPassive)
		return;
	Counter->Text = combo.UseCounter ? Format(CounterFormat, combo.Count) : "";
	// A Count of 3 gives three icons and an empty counter, or, with UseCounter, one icon and "x3"
	// in the default format.
	for (int i = 0; i < (combo.UseCounter ? 1 : combo.Count); ++i)
		AddIcon();
}

LocalizationId SkillComboView::FindTerm() const
{
	const std::string& type = ViewModel()->TextType;
	if (ViewModel()->IsPassive)
		return PassiveString.Term();
	if (type == "Tap")
		return TapString.Term();
	if (type == "Hold")
		return HoldString.Term();
	// An unknown type yields an empty id rather than an error.
	return type == "BeforeZip" ? BeforeZipString.Term() : LocalizationId();
}

void SkillComboView::AddIcon()
{
	SceneObject& icon = Scenes::Current().Instantiate(*Icon, {.Parent = Parent.Get()});
	icon.SetSiblingIndex(1);
	// The copy starts out hidden like its template.
	icon.SetActive(true);
	icon.FindInChildren<Image>()->Sprite = ViewModel()->Icon;
	_icons.push_back(icon);
}

} // namespace rooftop
