#pragma once

#include "base/events/Event.h"
#include "engine/flow/Flow.h"
#include "ui/core/ViewPart.h"

#include <functional>

namespace rooftop {

class AnimationPlayer;
class Label;

// Cash that has just come in: it counts up to the sum, stays for a while and goes. What comes meanwhile is added to it.
class IncomeView : public ViewPart
{
public:
	Ref<Label> Text;
	Ref<AnimationPlayer> Animation;
	std::string ShowCashView = "ShowCashView"; // clips of the animation
	std::string HideCashView = "HideCashView";
	float DelayBeforeCollection = 2.5f;        // seconds

	Event<> PlayCollectEffect; // the cash begins to go

	// Hiding the cash in the middle of its animation ends that at once.
	bool IsVisible() const;
	void SetIsVisible(bool isVisible);

	// When it has gone, `moveResource` is told the sum; `onComplete` comes when nothing else is left to show. Both may be
	// empty.
	void PlayCashAnimation(int cash, std::function<void()> onComplete, std::function<void(int)> moveResource);

	// Cash that was hidden shows its sum again and goes. Nobody is told anew.
	void PlayAnimationAfterHide();

	DESCRIBED(IncomeView)

private:
	Flow<> Add(int cash);
	Flow<> ShowCash(bool isCounting);
	Flow<> CountTo(int cash);
	void ShowNumber(int cash);
	void Complete(int cash);

	int _totalCashAmount = 0; // announced, and not gone yet
	int _cashAmount = 0;      // the sum up to which it counts
	int _shownCash = 0;
	int _hiddenCash = 0;      // nobody has seen this part go
	bool _isPlaying = false;
	bool _isLeaving = false;
	std::function<void()> _onComplete;
	std::function<void(int)> _moveResource;
};

} // namespace rooftop
