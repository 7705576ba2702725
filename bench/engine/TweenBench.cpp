/*
 * Times 1,000 tweens, 1,000 sequences, and the making and finishing of short tweens, all of which
 * move the same panels. The panels are made once, before any Context, and their vector never
 * grows, because tweens and functions refer to its elements.
 */
#include "base/Context.h"
#include "bench/Bench.h"
#include "engine/frame/FrameLoop.h"
#include "engine/tween/Sequence.h"

#include <functional>
#include <vector>

using namespace rooftop;

namespace {

struct Panel : Referable
{
	Vector3 Position;
};

void SetPosition(Panel& panel, const Vector3& position) { panel.Position = position; }

constexpr int PanelCount = 1000;

} // namespace

BENCH(Tweens)
{
	std::vector<Panel> panels(PanelCount);
	const Vector3 end = {1, 2, 3};
	{
		Context fresh;
		std::vector<std::function<void(float)>> functions;
		for (Panel& panel : panels)
		{
			Tween::To(panel, &Panel::Position, SetPosition, end, 10).SetLoops(-1);
			functions.push_back([&panel, end](float part) { panel.Position = end * Evaluate(Ease::OutQuad, part); });
		}
		float part = 0;
		auto callAll = [&] {
			// Goes as fast as the tweens beside it: 0.01 of 10 seconds is 0.001 of the way. Past
			// the end it starts again at 0.
			part = part < 1 ? part + 0.001f : 0;
			for (auto& function : functions)
				function(part);
		};
		auto runFrame = [] { FrameLoop::Current().RunFrame(0.01f); };
		Compare("a frame with 1,000 tweens (peer: call 1,000 std::function)", runFrame, callAll);
	}
	{
		Context fresh;
		for (Panel& panel : panels)
		{
			Sequence sequence = Sequence::Create();
			for (int step = 0; step < 4; ++step)
				sequence.Append(Tween::By(panel, &Panel::Position, SetPosition, end, 1)).Pause(1);
			sequence.SetLoops(-1);
		}
		Measure("run a sequence of 4 tweens for a frame", [] { FrameLoop::Current().RunFrame(0.01f); }, PanelCount);
	}
	Context fresh;
	auto makeAll = [&] {
		for (Panel& panel : panels)
			Tween::To(panel, &Panel::Position, SetPosition, end, 0);
		FrameLoop::Current().RunFrame(0.01f);
	};
	Measure("make a tween, run it to its end and forget it", makeAll, PanelCount);
}
