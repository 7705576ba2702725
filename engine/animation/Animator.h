#pragma once

#include "engine/animation/AnimatorKey.h"
#include "engine/animation/AnimatorRules.h"
#include "engine/animation/ClipPlayback.h"
#include "engine/animation/HumanBone.h"
#include "engine/animation/InverseKinematics.h"

#include <array>

namespace rooftop {

// What may be left out while nobody sees the object. Clips keep their times all the same, since hits depend
// on them.
enum class AnimatorCullingMode
{
	AlwaysAnimate,
	CullPoses,
	CullCompletely,
};

struct AnimatorStateInfo
{
	int NameHash = 0;
	float NormalizedTime = 0; // 1 at the clip's end; a looping one goes on
	const AnimationClip* Clip = nullptr;
};

// Plays clips on its object by the rules of a controller, which looks at parameters. Parameters and states
// are told by their names or by the hashes of these.
//
// What is set during a frame counts at its end, and a clip's time runs from there: an event at 0.5 comes with
// the first frame that is half a second later.
class Animator : public Component
{
public:
	std::shared_ptr<const AnimatorController> Controller; // a new one begins from the start
	AnimatorCullingMode CullingMode = AnimatorCullingMode::CullPoses;
	float Speed = 1;
	bool IsUnscaled = false;             // runs on time that the time scale leaves alone
	bool AppliesRootMotion = false;      // clips move and turn the object
	bool KeepsStateWhenDisabled = false; // or else it starts from the beginning

	// Whether it has a controller. Parameters that are set before it is first enabled count from then on.
	bool IsInitialized() const { return Controller != nullptr; }

	// A parameter that the controller doesn't know is kept as well, and is 0 until it is set.
	float GetFloat(AnimatorKey parameter) { return Find(parameter).Value; }
	int GetInt(AnimatorKey parameter) { return static_cast<int>(Find(parameter).Value); }
	bool GetBool(AnimatorKey parameter) { return Find(parameter).Value != 0; }
	void SetFloat(AnimatorKey parameter, float value);
	void SetInt(AnimatorKey parameter, int value) { SetFloat(parameter, static_cast<float>(value)); }
	void SetBool(AnimatorKey parameter, bool value) { SetInt(parameter, value); }

	// A trigger stays set until a state has begun because of it.
	void SetTrigger(AnimatorKey parameter) { SetInt(parameter, 1); }
	void ResetTrigger(AnimatorKey parameter) { SetInt(parameter, 0); }

	int LayerCount();
	float LayerWeight(int layer) { return FindLayer(layer).Weight; }
	void SetLayerWeight(int layer, float weight) { FindLayer(layer).Weight = weight; }

	AnimatorStateInfo State(int layer = 0);

	// Changes to a state at once, whatever the rules say.
	void Play(AnimatorKey state, int layer = 0, float normalizedTime = 0);

	// Changes to the states that the parameters ask for now, not only at the end of the frame.
	void Refresh();

	// How far the clip carried the object in the last frame, in the world's directions, even if clips may not move
	// the object.
	const Vector3& DeltaPosition() const { return _deltaPosition; }

	// Where the clip carries the object. The object itself is there only if clips may move it.
	Vector3 RootPosition() const;
	Quaternion RootRotation() const;

	// Null where the object has no such bone.
	SceneObject* FindBone(HumanBone bone);

	IkTarget& Ik(IkGoal goal) { return _ikTargets[static_cast<std::size_t>(goal)]; }
	IkLook Look;

	void Animate() override;
	void WhenDisabled() override { _wasDisabled = true; }

	DESCRIBED(Animator)

private:
	using Parameter = AnimatorRules::Parameter;

	struct Layer
	{
		const AnimatorRules::State* State = nullptr;
		const AnimatorRules::State* Next = nullptr; // while states change
		float Weight = 1;
		ClipPlayback Playback;
	};

	Parameter& Find(AnimatorKey parameter);
	void Set(Parameter& parameter, float value);
	Layer& FindLayer(int layer);

	void Begin();
	void Enter(int layer, const AnimatorRules::State& state, float normalizedTime = 0);
	const std::shared_ptr<const AnimationClip>& ClipOf(const AnimatorRules::State& state) const;
	bool ChangeStates();
	const AnimatorRules::State* FindNext(int layer, bool hasChanged);
	bool Holds(const AnimatorRules::Condition& condition, int layer, bool needsTrigger = false);
	float Factor(int parameter) const { return parameter < 0 ? 1 : _parameters[parameter].Value; }
	void MoveRoot(Layer& layer, float seconds);
	bool HasNothingToDo() const;

	std::shared_ptr<const AnimatorController> _begun; // the controller that the following belongs to
	const AnimatorRules* _rules = nullptr;
	std::vector<Parameter> _parameters; // in the order of the rules
	std::vector<Parameter> _others;     // that the controller doesn't know, by hash
	std::vector<Layer> _layers;
	bool _hasChanged = false; // whether something changed that the rules look at
	int _setTriggers = 0;     // how many triggers wait to be used
	bool _wasDisabled = false;
	bool _isResting = false; // no clip plays, and only a change brings one
	Vector3 _deltaPosition;
	Quaternion _deltaRotation = Quaternion::Identity;
	std::array<IkTarget, 4> _ikTargets;
	std::vector<Ref<SceneObject>> _bones;
};

ENUM(AnimatorCullingMode, AlwaysAnimate, CullPoses, CullCompletely)

} // namespace rooftop
