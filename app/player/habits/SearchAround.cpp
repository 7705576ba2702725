#include "app/player/Habits.h"
#include "app/player/PhoneHands.h"
#include "engine/animation/AnimationPlayer.h"
#include "engine/canvas/PointerEvents.h"
#include "engine/flow/Waits.h"
#include "engine/frame/FrameLoop.h"
#include "engine/scene/SceneObject.h"
#include "game/missions/IndicatorType.h"
#include "ui/battle/marks/IndicatorsPopupViewModel.h"
#include "ui/navigation/IWindowProvider.h"

namespace rooftop {

namespace {

// The button of the hero's sense calls when there is something to find. While he explores he doesn't wait for that.
class SearchAround final : public Habit
{
public:
	SearchAround(PhoneHands& hands, IWindowProvider& windows) : _hands(hands), _windows(windows) {}

	bool IsTime() override
	{
		if (FrameLoop::Current().Time().Time() < _nextTry)
			return false;
		PointerEvents* button = _hands.FindButton("HeroSense");
		const auto* call = button ? button->Object().Find<AnimationPlayer>() : nullptr;
		return call && (call->IsPlaying() || _hands.Mood.IsExploring);
	}

	Flow<> Act() override
	{
		constexpr double Patience = 60; // he has seen by then what there is
		_nextTry = FrameLoop::Current().Time().Time() + Patience;
		_hands.Rest();
		co_await _hands.Tap(*_hands.FindButton("HeroSense"));
		co_await Frames(120); // the wave goes far
		LookForBoxes();
	}

private:
	void LookForBoxes()
	{
		_hands.Mood.Boxes.clear();
		for (const auto& mark : _windows.GetPopup<IndicatorsPopupViewModel>(true)->Indicators)
			if (const Ref<SceneObject>& box = mark->Target.Value(); box && IsBox(mark->IndicatorType))
				_hands.Mood.Boxes.push_back(box->Position());
	}

	static bool IsBox(IndicatorType type)
	{
		return type == IndicatorType::ChestLootBox || type == IndicatorType::Graffiti || type == IndicatorType::Suitcase;
	}

	PhoneHands& _hands;
	IWindowProvider& _windows;
	double _nextTry = 0;
};

} // namespace

HABIT(SearchAround)

} // namespace rooftop
