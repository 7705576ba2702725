/*
 * Hands the squad to the spinner and passes later changes on. AddMember and RemoveMember ignore
 * which hero it was: the spinner rereads the whole list at its next LateUpdate, so several changes
 * in a frame cost one refresh.
 */
#include "ui/battle/squad/HeroSquadView.h"

#include "engine/scene/SceneObject.h"
#include "ui/battle/squad/HeroSquadLoopingSpinner.h"

namespace rooftop {

DESCRIBE_DERIVED(HeroSquadView, ViewBase, Spinner)

void HeroSquadView::OnBind()
{
	Spinner->SetSquad(std::static_pointer_cast<HeroSquadViewModel>(_viewModel), *ComponentFactory);
}

void HeroSquadView::AddMember(const std::shared_ptr<HeroSquadMemberSpinnerViewModel>&) { Spinner->FollowMembers(); }
void HeroSquadView::RemoveMember(const std::shared_ptr<HeroSquadMemberSpinnerViewModel>&) { Spinner->FollowMembers(); }
void HeroSquadView::SetIsSpinnerSelectorOn(bool isOn) { Spinner->Object().SetActive(isOn); }

void HeroSquadView::ScrollTo(const std::shared_ptr<HeroSquadMemberSpinnerViewModel>& member)
{
	Spinner->ScrollToMember(member);
}

} // namespace rooftop
