/*
 * Times a frame of a scene with 50 or 500 animators, and then one with a camera that follows an
 * object. The animators of both rounds share one set of rules. Before each frame their parameters
 * change as a game would change them, so that the price includes the choice of new states.
 */
#include "engine/animation/Animator.h"

#include "base/Context.h"
#include "bench/Bench.h"
#include "bench/engine/BenchWorld.h"
#include "engine/cameras/CameraBlender.h"
#include "engine/cameras/FreeLookCamera.h"
#include "engine/frame/FrameLoop.h"
#include "engine/scene/Scenes.h"

#include <string>
#include <vector>

using namespace rooftop;

namespace {

void RunFrame() { FrameLoop::Current().RunFrame(1.0f / 60); }

} // namespace

BENCH(Animators)
{
	const auto rules = MakePuncherRules();
	for (int count : {50, 500})
	{
		Context fresh;
		std::vector<Animator*> animators;
		for (int i = 0; i < count; ++i)
			animators.push_back(&AddPuncher(Scenes::Current().Create("Hero"), rules));
		int frame = 0;
		auto play = [&] {
			constexpr AnimatorKey speed = "MovementSpeed";
			constexpr AnimatorKey combo = "Combo";
			constexpr AnimatorKey variant = "ComboId";
			++frame;
			for (std::size_t i = 0; i < animators.size(); ++i)
			{
				animators[i]->SetFloat(speed, static_cast<float>(frame));
				// Spreads the triggers over the frames: an animator's turn comes every 30 frames,
				// and its index shifts it. With 50 animators, frame 1 triggers number 29 and frame
				// 2 number 28.
				if ((frame + i) % 30 != 0)
					continue;
				animators[i]->SetInt(variant, static_cast<int>(i % 50));
				animators[i]->SetTrigger(combo);
			}
			RunFrame();
		};
		const std::string name = "a frame of one of " + std::to_string(count) + " animators";
		Measure(name + ", a new clip twice a second", play, count);
	}

	Context fresh;
	SceneObject& hero = Scenes::Current().Create("Hero");
	Scenes::Current().Create("Eye").Add<CameraBlender>();
	Scenes::Current().Create("Game").Add<FreeLookCamera>().Follow = hero;
	Measure("a frame of a camera that follows on its orbits", RunFrame);
}
