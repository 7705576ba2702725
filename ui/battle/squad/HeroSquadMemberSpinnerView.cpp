/*
 * Shows one hero in a slot that the spinner reuses for others. The highlight is set from two
 * sides: by SetState from the hero's state, and by the spinner when another hero comes to the
 * middle. The view also tells the view model which object stands for the hero, and takes that back
 * on unbinding.
 */
#include "ui/battle/squad/HeroSquadMemberSpinnerView.h"

#include "engine/canvas/CanvasGroup.h"
#include "engine/rendering/Material.h"
#include "engine/scene/SceneObject.h"
#include "ui/widgets/HealthBar.h"

namespace rooftop {

DESCRIBE_DERIVED(HeroSquadMemberSpinnerView, ViewBase, CharacterIcon, SelectedBackGOs, NameHPPanel, NameLabel, HealthBar,
	TutorialTargetObjectView)

namespace {

const ShaderProperty Grayscale("_Grayscale");

} // namespace

void HeroSquadMemberSpinnerView::SetState(HeroSquadMemberSpinnerViewModel::HeroSquadMemberState state)
{
	ActivateHighlight(state == HeroSquadMemberSpinnerViewModel::HeroSquadMemberState::Selected);
	ViewModel()->TutorialTargetObject = TutorialTargetObjectView;
}

// From now on this place shows another hero. The one who stood here may stand elsewhere already.
void HeroSquadMemberSpinnerView::OnUnbind()
{
	// Without the check, this would wipe the object that another slot has put in meanwhile.
	if (ViewModel()->TutorialTargetObject == TutorialTargetObjectView)
		ViewModel()->TutorialTargetObject = nullptr;
}

void HeroSquadMemberSpinnerView::SetHealthBarConfiguration(
	const std::shared_ptr<const HealthBarConfiguration>& configuration)
{
	HealthBar->SetConfiguration(configuration);
}

void HeroSquadMemberSpinnerView::SetHealth(float health)
{
	HealthBar->SetHealthImpact(health);
	// Set both ways, so that a living hero isn't left grey in the slot of a dead one.
	CharacterIcon->OwnMaterial().Floats[Grayscale] = health <= 0 ? 1.0f : 0.0f;
}

void HeroSquadMemberSpinnerView::ActivateHighlight(bool isOn)
{
	for (const Ref<SceneObject>& background : SelectedBackGOs)
		background->SetActive(isOn);
	NameHPPanel->SetActive(isOn);
	CanvasGroup->Opacity = isOn ? 1 : 0.45f;
	if (isOn)
		Object().SetSiblingIndex(Object().Parent()->ChildCount() - 1); // over its neighbours
}

} // namespace rooftop
