/*
 * Ties the squad's view model to its spinner, so that changes of the members, of the spinner's
 * visibility and of the hero to scroll to reach it.
 */
#pragma once

#include "ui/battle/squad/HeroSquadViewModel.h"
#include "ui/core/View.h"

namespace rooftop {

class HeroSquadLoopingSpinner;

// The spinner in which the player switches heroes.
class HeroSquadView : public View<HeroSquadView, HeroSquadViewModel>
{
public:
	Ref<HeroSquadLoopingSpinner> Spinner;

	// This and RemoveMember merely mark the spinner's list as outdated.
	void AddMember(const std::shared_ptr<HeroSquadMemberSpinnerViewModel>& member);
	void RemoveMember(const std::shared_ptr<HeroSquadMemberSpinnerViewModel>& member);
	void SetIsSpinnerSelectorOn(bool isOn);
	void ScrollTo(const std::shared_ptr<HeroSquadMemberSpinnerViewModel>& member);

	DESCRIBED(HeroSquadView)

protected:
	void OnBind() override;
};

} // namespace rooftop
