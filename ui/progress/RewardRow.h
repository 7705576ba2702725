#pragma once

#include "engine/tween/Sequence.h"
#include "studio/routines/CoroutineContainer.h"
#include "ui/core/ViewPart.h"
#include "ui/core/WindowViewModelBase.h"

namespace rooftop {

class ScrollView;

// How a track shows itself when the player sees it for the first time. Times are seconds.
struct MoveScrollConfig
{
	float StartDelay = 0;
	float Duration = 0; // for each cell
	rooftop::Ease Ease = Ease::Default;
	int Loop = 1;

	DESCRIBED(MoveScrollConfig)
};

// A row of rewards, one a level, that scrolls from side to side.
class RewardRow : public ViewPart
{
public:
	Ref<rooftop::ScrollView> ScrollView;
	float CellSize = 0; // with the gap to the next one
	MoveScrollConfig MoveScroll;

	// How far its content is to the right.
	float Place() const;
	float Width() const;

	// Brings the reward of that level to the third place from the left, once the layout has settled.
	void SnapTo(int level);

	// Scrolls from the far end over so many rewards to the start. It calls back however the movement ends.
	void ShowAll(int count, const CompleteAction& onComplete);

	void WhenDisabled() override { EndShow(); }

	DESCRIBED(RewardRow)

private:
	void SetPlace(float x);
	Flow<> Snap(int level);
	Flow<> ScrollOver(int count);
	void EndShow();

	CompleteAction _onShown;
	Sequence _show;
	CoroutineContainer _moving; // the window is filled before it shows
};

} // namespace rooftop
