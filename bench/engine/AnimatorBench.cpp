#include "engine/animation/Animator.h"

#include "base/Context.h"
#include "bench/Bench.h"
#include "engine/animation/ClipListener.h"
#include "engine/cameras/CameraBlender.h"
#include "engine/cameras/FreeLookCamera.h"
#include "engine/frame/FrameLoop.h"
#include "engine/scene/Scenes.h"

#include <string>
#include <vector>

using namespace rooftop;

namespace {

class Puncher : public Component, public ClipListener
{
public:
	int Hits = 0;
	void Hit() { ++Hits; }

	std::span<const ClipMethod> ClipMethods() const override
	{
		static constexpr ClipMethod methods[] = {ClipMethodOf<&Puncher::Hit>("Hit")};
		return methods;
	}

	DESCRIBED(Puncher)
};
DESCRIBE_DERIVED(Puncher, Component, Hits)

// As many parameters and clips as a hero has: every clip hits twice a second and carries him forward.
std::shared_ptr<const AnimatorController> MakeRules()
{
	auto rules = std::make_shared<AnimatorController>();
	for (const char* name : {"MovementSpeed", "MoveSide", "MoveForward", "ForwardTilt"})
		rules->Parameters.Add({.Name = name});
	rules->Parameters.Add({.Name = "Combo", .Kind = AnimatorParameterKind::Trigger});
	rules->Parameters.Add({.Name = "ComboId", .Kind = AnimatorParameterKind::Int});
	auto clip = std::make_shared<AnimationClip>();
	clip->IsLooping = true;
	clip->Events = {{.Time = 0.2f, .Method = "Hit"}, {.Time = 0.7f, .Method = "Hit"}};
	clip->RootPosition.z = {CurveKey{0, 0, 0, 1}, CurveKey{1, 1, 1, 0}};
	AnimatorLayer layer;
	for (int i = 0; i < 50; ++i)
	{
		AnimatorState state;
		state.Name = "Combo" + std::to_string(i);
		state.Clip = clip;
		state.When = {{"Combo", 1.0f}, {"ComboId", static_cast<float>(i)}};
		layer.States.Add(std::move(state));
	}
	rules->Layers.Add(std::move(layer));
	return rules;
}

void RunFrame() { FrameLoop::Current().RunFrame(1.0f / 60); }

} // namespace

BENCH(Animators)
{
	const auto rules = MakeRules();
	for (int count : {50, 500})
	{
		Context fresh;
		std::vector<Animator*> animators;
		for (int i = 0; i < count; ++i)
		{
			SceneObject& object = Scenes::Current().Create("Hero");
			animators.push_back(&object.Add<Animator>());
			animators.back()->Controller = rules;
			object.Add<Puncher>();
		}
		int frame = 0;
		auto play = [&] {
			constexpr AnimatorKey speed = "MovementSpeed";
			constexpr AnimatorKey combo = "Combo";
			constexpr AnimatorKey variant = "ComboId";
			++frame;
			for (std::size_t i = 0; i < animators.size(); ++i)
			{
				animators[i]->SetFloat(speed, static_cast<float>(frame));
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
