/*
 * Shows the squad as a scrolling column of recycled slots and turns taps and drags into requests
 * for another hero. Wishes to refresh the members or to scroll to one are only noted; LateUpdate
 * carries them out, then marks the hero in the middle. Gestures first ask the view model whether a
 * switch is allowed and end in TrySelectHero. SetSquad must come before them, since they read the
 * squad.
 */
#include "ui/battle/squad/HeroSquadLoopingSpinner.h"

#include "engine/canvas/Rectangle.h"
#include "engine/scene/SceneObject.h"
#include "ui/battle/squad/HeroSquadMemberSpinnerView.h"
#include "ui/views/IComponentViewFactory.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_DERIVED(HeroSquadLoopingSpinner, RecyclingList)

void HeroSquadLoopingSpinner::SetSquad(std::shared_ptr<HeroSquadViewModel> squad, IComponentViewFactory& factory)
{
	_squad = std::move(squad);
	_factory = &factory;
	FollowMembers();
	Initialize();
}

void HeroSquadLoopingSpinner::LateUpdate()
{
	if (std::exchange(_isSquadOutdated, false))
		TakeMembers();
	// The members are fresh by now, so a hero added in this frame is found too. One who isn't in
	// the list is dropped, and of several places the first counts.
	if (Member wanted = std::exchange(_wanted, nullptr))
		if (auto found = std::ranges::find(_members, wanted); found != _members.end())
			Center(static_cast<int>(found - _members.begin()));
	RecyclingList::LateUpdate();
	HighlightMiddle();
}

void HeroSquadLoopingSpinner::TakeMembers()
{
	_members.assign(_squad->SpinnerMembers.begin(), _squad->SpinnerMembers.end());
	// With three heroes left, index 4 becomes 2; without any it becomes 0, as the inner max keeps
	// the range valid.
	_currentMemberIndex = std::clamp(_currentMemberIndex, 0, std::max(static_cast<int>(_members.size()) - 1, 0));
	// Makes HighlightMiddle mark the middle again even if the same hero stands there.
	_middle = nullptr;
	Reset(static_cast<int>(_members.size()));
	ChooseLooping();
}

// An endless list needs two heroes more than are in sight. Otherwise the first and the last get room to reach the middle.
void HeroSquadLoopingSpinner::ChooseLooping()
{
	// A viewport of 500 with items of 90 and a spacing of 10 needs 7 heroes; with fewer, the
	// padding is 205.
	IsEndless = ItemCount() >= static_cast<int>(ViewportSize() / (ItemSize + Spacing) + 2);
	Padding = IsEndless ? Spacing : std::trunc((ViewportSize() - ItemSize) / 2);
	Rebuild();
}

SceneObject& HeroSquadLoopingSpinner::MakeSlot(int item)
{
	return _factory->Get<HeroSquadMemberSpinnerView>(_members[item], Content->Object()).Object();
}

void HeroSquadLoopingSpinner::FillSlot(SceneObject& slot, int item)
{
	auto& view = *slot.Find<HeroSquadMemberSpinnerView>();
	view.Unbind();
	view.Bind(_members[item]);
}

void HeroSquadLoopingSpinner::HighlightMiddle()
{
	const Slot* middle = MiddleSlot();
	if (!middle || _middle == _members[middle->Item])
		return;
	_middle = _members[middle->Item];
	for (const Slot& slot : Slots())
		slot.Root->Find<HeroSquadMemberSpinnerView>()->ActivateHighlight(false);
	middle->Root->Find<HeroSquadMemberSpinnerView>()->ActivateHighlight(true);
	_squad->OnUpdateView.Execute();
}

bool HeroSquadLoopingSpinner::CanSelect() const
{
	_squad->UpdateCanSelectNewMember.Execute();
	return _squad->CanSelectNewMember.Value();
}

bool HeroSquadLoopingSpinner::BeginDrag()
{
	_isDragged = CanSelect();
	if (!_isDragged)
		return false;
	if (const Slot* middle = MiddleSlot())
		_beginDragItemIndex = middle->Item;
	_squad->OnSpinnerDragBegin.Execute();
	return RecyclingList::BeginDrag();
}

void HeroSquadLoopingSpinner::EndDrag()
{
	_squad->OnSpinnerDragEnd.Execute();
	if (!std::exchange(_isDragged, false) || !Object().IsActiveInHierarchy())
		return;
	if (const Slot* middle = MiddleSlot())
		TrySelectHero(middle->Item, HeroSquadMemberSelectType::Scroll);
	else
		Center(_beginDragItemIndex);
}

void HeroSquadLoopingSpinner::Click(const Pointer& pointer)
{
	if (!CanSelect() || _members.empty())
		return;
	// A running scroll is sent back to the hero last asked for, from whom the target is counted.
	if (IsScrolling())
		Center(_currentMemberIndex);

	const Rectangle& viewport = *Object().Find<Rectangle>();
	const Rect area = viewport.Area();
	// Runs from 0 to 1 along the viewport's height; the band from 0.45 to 0.55 counts as the
	// middle and does nothing.
	const float height = (viewport.FromScreen(pointer.Position).y - area.y) / area.height;
	const int count = ItemCount();
	int target = _currentMemberIndex;
	if (height > 0.55f)
		--target;
	else if (height < 0.45f)
		++target;
	else
		return;
	// Of 5 heroes, -1 becomes 4 and 5 becomes 0. A list with ends drops such targets below.
	if (IsEndless)
		target = (target + count) % count;
	if (target >= 0 && target < count)
		TrySelectHero(target, HeroSquadMemberSelectType::Tap);
}

void HeroSquadLoopingSpinner::TrySelectHero(int index, HeroSquadMemberSelectType selectType)
{
	// Only an Active hero is asked for, and then the list isn't moved here; others are merely
	// centred.
	const Member member = _members[index];
	if (member->State.Value() == HeroSquadMemberSpinnerViewModel::HeroSquadMemberState::Active)
		member->TrySelect.Execute(member, selectType);
	else
		Center(index);
}

void HeroSquadLoopingSpinner::Center(int index)
{
	_currentMemberIndex = index;
	ScrollTo(index);
}

} // namespace rooftop
