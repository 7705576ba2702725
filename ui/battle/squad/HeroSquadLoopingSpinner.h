#pragma once

#include "engine/canvas/RecyclingList.h"
#include "ui/battle/squad/HeroSquadViewModel.h"

namespace rooftop {

class IComponentViewFactory;

// The heroes of the squad, one under the other. A tap above or below the middle asks for the next hero, a drag for the hero
// whom it brings to the middle.
class HeroSquadLoopingSpinner : public RecyclingList
{
public:
	using Member = std::shared_ptr<HeroSquadMemberSpinnerViewModel>;

	// The new squad shows from the next frame on.
	void SetSquad(std::shared_ptr<HeroSquadViewModel> squad, IComponentViewFactory& factory);
	void FollowMembers() { _isSquadOutdated = true; }
	void ScrollToMember(Member member) { _wanted = std::move(member); }

	void LateUpdate() override;

	DESCRIBED(HeroSquadLoopingSpinner)

protected:
	SceneObject& MakeSlot(int item) override;
	void FillSlot(SceneObject& slot, int item) override;
	void WhenResized() override { ChooseLooping(); }
	void Click(const Pointer& pointer) override;
	bool BeginDrag() override;
	void EndDrag() override;

private:
	void TakeMembers();
	void ChooseLooping();
	void HighlightMiddle();
	bool CanSelect() const;
	void TrySelectHero(int index, HeroSquadMemberSelectType selectType);
	void Center(int index);

	std::shared_ptr<HeroSquadViewModel> _squad;
	IComponentViewFactory* _factory = nullptr;
	std::vector<Member> _members; // as they are shown
	bool _isSquadOutdated = false;
	Member _wanted;                // to be brought to the middle
	Member _middle;                // who stands there
	int _currentMemberIndex = 0;   // who was last asked for
	int _beginDragItemIndex = 0;
	bool _isDragged = false;
};

} // namespace rooftop
