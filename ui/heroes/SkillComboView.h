#pragma once

#include "engine/localisation/LocalizedString.h"
#include "ui/core/View.h"
#include "ui/heroes/SkillComboViewModel.h"

namespace rooftop {

class Label;
class LocalizedLabel;

// "Tap", and the icon of what is tapped, perhaps several times.
class SkillComboView : public View<SkillComboView, SkillComboViewModel>
{
public:
	Ref<LocalizedLabel> Label;
	LocalizedString PassiveString;
	LocalizedString TapString;
	LocalizedString HoldString;
	LocalizedString BeforeZipString;
	Ref<SceneObject> Icon;                   // hidden; each icon is a copy of it
	Ref<SceneObject> Parent;                 // of the icons
	Ref<rooftop::Label> Counter;
	std::string CounterFormat = "x{0}";

	DESCRIBED(SkillComboView)

protected:
	void OnBind() override;

private:
	LocalizationId FindTerm() const;
	void AddIcon();

	std::vector<Ref<SceneObject>> _icons;
};

} // namespace rooftop
