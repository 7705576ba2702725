#include "engine/animation/Animator.h"

#include "base/Errors.h"
#include "base/text/Format.h"
#include "engine/frame/FrameLoop.h"

namespace rooftop {

DESCRIBE_DERIVED(Animator, Component, Controller, CullingMode, Speed, IsUnscaled, AppliesRootMotion,
	KeepsStateWhenDisabled)

namespace {

SceneObject* FindBelow(const SceneObject& object, std::string_view name)
{
	for (SceneObject& child : object.Children())
	{
		if (child.Name() == name)
			return &child;
		if (SceneObject* found = FindBelow(child, name))
			return found;
	}
	return nullptr;
}

} // namespace

// --- Parameters

Animator::Parameter& Animator::Find(AnimatorKey key)
{
	Begin();
	auto place = std::lower_bound(_parameters.begin(), _parameters.end(), key.Hash,
		[](const Parameter& parameter, int hash) { return parameter.Hash < hash; });
	if (place == _parameters.end() || place->Hash != key.Hash)
		place = _parameters.insert(place, {.Hash = key.Hash});
	return *place;
}

void Animator::SetInt(AnimatorKey key, int value)
{
	Parameter& parameter = Find(key);
	_hasChanged |= parameter.Value != static_cast<float>(value);
	parameter.Value = static_cast<float>(value);
}

// --- States

int Animator::LayerCount()
{
	Begin();
	return static_cast<int>(_layers.size());
}

Animator::Layer& Animator::FindLayer(int layer)
{
	if (layer < 0 || layer >= LayerCount())
		throw InvalidOperationException(Format("{0} has no layer {1}.", Object().Path(), layer));
	return _layers[layer];
}

// Where the controller begins: with it, and after a rest through which nothing was kept.
void Animator::Begin()
{
	const bool isForgotten = std::exchange(_wasDisabled, false) && !KeepsStateWhenDisabled;
	if (Controller == _begun && !isForgotten)
		return;
	_begun = Controller;
	_parameters.clear();
	_layers.clear();
	_hasChanged = true;
	if (!_begun)
		return;
	for (const AnimatorParameter& parameter : _begun->Parameters)
	{
		Parameter& added = Find(parameter.Name);
		added.Value = parameter.Default;
		added.IsTrigger = parameter.Kind == AnimatorParameterKind::Trigger;
	}
	_layers.resize(_begun->Layers.Count());
	for (int i = 0; i < _begun->Layers.Count(); ++i)
	{
		_layers[i].Weight = _begun->Layers[i].Weight;
		if (!_begun->Layers[i].States.IsEmpty())
			Enter(i, _begun->Layers[i].States[0]);
	}
}

void Animator::Enter(int layer, const AnimatorState& state, float normalizedTime)
{
	const std::shared_ptr<const AnimatorController> controller = _begun; // behaviours may do anything
	if (const AnimatorState* former = std::exchange(_layers[layer].State, &state))
		for (const auto& behaviour : former->Behaviours)
			behaviour->Exit(*this, layer);
	if (_begun != controller || _layers[layer].State != &state)
		return;
	_hasChanged = true;
	_layers[layer].Playback.Start(state.Clip, state.Clip ? state.Clip->Length * normalizedTime : 0);
	for (const auto& behaviour : state.Behaviours)
		behaviour->Enter(*this, layer);
}

void Animator::Play(AnimatorKey name, int layer, float normalizedTime)
{
	const AnimatorState* state = FindLayer(layer).State ? _begun->Layers[layer].Find(name.Hash) : nullptr;
	if (!state)
		throw InvalidOperationException(Format("{0} has no such state to play.", Object().Path()));
	Enter(layer, *state, normalizedTime);
}

AnimatorStateInfo Animator::State(int layer)
{
	const Layer& asked = FindLayer(layer);
	if (!asked.State)
		return {};
	const AnimationClip* clip = asked.Playback.Clip().get();
	return {AnimatorKey(asked.State->Name).Hash,
		clip ? static_cast<float>(asked.Playback.Time() / clip->Length) : 0};
}

void Animator::Refresh()
{
	Begin();
	const bool hasChanged = std::exchange(_hasChanged, false);
	bool isAnyNext = false;
	for (int i = 0; i < LayerCount(); ++i)
	{
		_layers[i].Next = FindNext(i, hasChanged);
		isAnyNext |= _layers[i].Next != nullptr;
	}
	if (!isAnyNext)
		return;
	for (Parameter& parameter : _parameters)
		if (std::exchange(parameter.IsUsed, false))
			parameter.Value = 0;
	for (int i = 0; i < LayerCount(); ++i)
		if (const AnimatorState* next = std::exchange(_layers[i].Next, nullptr))
			Enter(i, *next);
}

const AnimatorState* Animator::FindNext(int layer, bool hasChanged)
{
	const AnimatorLayer& rules = _begun->Layers[layer];
	const AnimatorState* current = _layers[layer].State;
	if (!current)
		return nullptr;
	if (hasChanged)
	{
		for (const AnimatorTransition& transition : current->Transitions)
			if (Holds(transition.When))
				return rules.Find(AnimatorKey(transition.To).Hash);
		for (const AnimatorState& state : rules.States)
			if (!state.When.IsAbsent() && Holds(state.When, &state == current))
				return &state;
	}
	const bool isFollowed = !current->Next.empty() && _layers[layer].Playback.IsAtEnd();
	return isFollowed ? rules.Find(AnimatorKey(current->Next).Hash) : nullptr;
}

// A state may only follow itself because of a trigger.
bool Animator::Holds(const AnimatorCondition& condition, bool needsTrigger)
{
	for (const auto& [name, value] : condition)
	{
		const Parameter& parameter = Find(name);
		if (parameter.Value != value)
			return false;
		needsTrigger &= !parameter.IsTrigger;
	}
	if (needsTrigger)
		return false;
	for (const auto& [name, value] : condition)
		Find(name).IsUsed = Find(name).IsTrigger;
	return true;
}

// --- Time

void Animator::Animate()
{
	const Clock& clock = FrameLoop::Current().Time();
	const float seconds = (IsUnscaled ? clock.UnscaledDeltaTime() : clock.DeltaTime()) * Speed;
	_deltaPosition = {};
	_deltaRotation = Quaternion::Identity;
	for (int i = 0; i < LayerCount(); ++i)
	{
		if (i == 0)
			MoveRoot(_layers[i].Playback, seconds);
		else
			_layers[i].Playback.Advance(seconds);
		_layers[i].Playback.Show(Object());
	}
	for (int i = 0; i < LayerCount() && IsRunning(); ++i)
		_layers[i].Playback.TellEvents(Object());
	if (!IsRunning())
		return;
	Refresh();
	for (int i = 0; i < LayerCount(); ++i)
		if (_begun->Layers[i].HasIkPass)
			Object().ForAll<IIkPass>([i](IIkPass& pass) { pass.OnAnimatorIk(i); });
}

void Animator::MoveRoot(ClipPlayback& playback, float seconds)
{
	const Vector3 position = playback.RootPosition();
	const float turn = playback.RootTurn();
	playback.Advance(seconds);
	_deltaPosition = Object().Rotation() * (playback.RootPosition() - position);
	_deltaRotation = Quaternion::FromAxis(Vector3::Up, playback.RootTurn() - turn);
	if (AppliesRootMotion)
		Object().Place(Object().Position() + _deltaPosition, Object().Rotation() * _deltaRotation);
}

Vector3 Animator::RootPosition() const
{
	return AppliesRootMotion ? Object().Position() : Object().Position() + _deltaPosition;
}

Quaternion Animator::RootRotation() const
{
	return AppliesRootMotion ? Object().Rotation() : Object().Rotation() * _deltaRotation;
}

// --- Body

SceneObject* Animator::FindBone(HumanBone bone)
{
	_bones.resize(static_cast<std::size_t>(HumanBone::Count));
	Ref<SceneObject>& known = _bones[static_cast<std::size_t>(bone)];
	if (!known)
		known = FindBelow(Object(), NameOf(bone));
	return known.Get();
}

} // namespace rooftop
