#pragma once

#include "engine/canvas/Image.h"
#include "engine/canvas/LocalizedLabel.h"
#include "ui/battle/squad/HeroSquadViewModel.h"
#include "ui/core/View.h"

namespace rooftop {

class HealthBar;

// One hero of the spinner. Only while he is highlighted his name and his health are there too.
class HeroSquadMemberSpinnerView : public View<HeroSquadMemberSpinnerView, HeroSquadMemberSpinnerViewModel>
{
public:
	Ref<Image> CharacterIcon;                   // grey once he is dead
	List<Ref<SceneObject>> SelectedBackGOs = Empty;
	Ref<SceneObject> NameHPPanel;
	Ref<LocalizedLabel> NameLabel;
	Ref<rooftop::HealthBar> HealthBar;
	Ref<SceneObject> TutorialTargetObjectView;

	void SetState(HeroSquadMemberSpinnerViewModel::HeroSquadMemberState state);
	void SetHealthBarConfiguration(const std::shared_ptr<const HealthBarConfiguration>& configuration);
	void SetHealth(float health);
	void ActivateHighlight(bool isOn);

	DESCRIBED(HeroSquadMemberSpinnerView)

protected:
	void OnUnbind() override;
};

} // namespace rooftop
