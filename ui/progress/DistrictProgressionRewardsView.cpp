/*
 * Runs the scrolling row of rewards. Each frame it shades the ends behind which more content lies,
 * then decides which of two big rewards stands pinned beside the row. Pinning moves the cell
 * itself to another parent, so the cell pinned before has to go back to its place in the row.
 */
#include "ui/progress/DistrictProgressionRewardsView.h"

#include "engine/canvas/Image.h"
#include "engine/scene/SceneObject.h"
#include "ui/progress/RewardRow.h"

namespace rooftop {

DESCRIBE_DERIVED(DistrictProgressionRewardsView, ViewBase, Items, Track, LastRewardParent, LeftShadow, RightShadow)

namespace {

constexpr float ScaleInRow = 0.94f;
constexpr float CellsInSight = 5.32f;
constexpr float ShadowWidth = 75; // the content is that far outside when a shadow is darkest
constexpr float ShadowLight = 200;

} // namespace

void DistrictProgressionRewardsView::SnapToCurrentElement(int level) { Track->SnapTo(level); }

void DistrictProgressionRewardsView::FirstStart(int count, const CompleteAction& onComplete)
{
	Track->ShowAll(count, onComplete);
}

void DistrictProgressionRewardsView::Update()
{
	ShadeEnds();
	if (Items.Count() > 0)
		PinNextBigReward();
}

void DistrictProgressionRewardsView::ShadeEnds()
{
	const float start = Track->Place();
	// With the content 30 outside, the alpha is 30 / 200 = 0.15; from 75 on it stays at 0.375.
	LeftShadow->SetAlpha(std::clamp(-start, 0.0f, ShadowWidth) / ShadowLight);
	RightShadow->SetAlpha(std::clamp(start + Track->Width(), 0.0f, ShadowWidth) / ShadowLight);
}

void DistrictProgressionRewardsView::PinNextBigReward()
{
	const int firstLevel = ViewModel()->FirstBigLevel;
	const int lastLevel = ViewModel()->LastBigLevel;
	// With cells 100 wide and the first big reward at level 10, the limit is -100 * (10 - 5.32) =
	// -468: at -300 the first one is pinned, at -500 the last.
	const bool isFirstAhead = Track->Place() > -Track->CellSize * (static_cast<float>(firstLevel) - CellsInSight);
	// Spares the search and the change of parents in frames where the choice stays the same.
	if (_pinnedLevel == (isFirstAhead ? firstLevel : lastLevel))
		return;
	SceneObject* first = nullptr;
	SceneObject* last = nullptr;
	for (int i = 0; i < Items.Count(); ++i)
		if (Items[i].ViewModel()->IsHighlighted.Value() && Items[i].Object().IsActive())
		{
			last = &Items[i].Object();
			first = first ? first : last;
		}
	// The pinned level stays unset here, so the search is made again next frame, until a big cell
	// is active.
	if (!first)
		return;
	if (isFirstAhead)
	{
		// Putting back comes before pinning: with a single big reward both names mean the same
		// cell, and the other order would leave it in the row.
		PutBack(*last, lastLevel);
		Pin(*first, firstLevel);
	}
	else
	{
		PutBack(*first, firstLevel);
		Pin(*last, lastLevel);
	}
}

void DistrictProgressionRewardsView::PutBack(SceneObject& cell, int level)
{
	cell.SetParent(Items.Get());
	cell.SetLocalScale(Vector3::One * ScaleInRow);
	// Levels count from 1 and siblings from 0, so level 10 returns to index 9. The index refers to
	// the new parent, so it is set after the change.
	cell.SetSiblingIndex(level - 1);
}

void DistrictProgressionRewardsView::Pin(SceneObject& cell, int level)
{
	cell.SetParent(LastRewardParent.Get());
	cell.SetLocalPosition({});
	cell.SetLocalScale(Vector3::One);
	_pinnedLevel = level;
}

} // namespace rooftop
