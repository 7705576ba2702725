/*
 * Lets a controller's rules choose the clips that each layer plays. Begin copies the rules'
 * parameters and sets up the layers, and the calls that need these run it first, so a new
 * controller starts on first use. Setting a parameter only notes that something changed. Animate
 * moves the clips on, shows them and tells their events, and only then does Refresh look for the
 * next states, in rounds of ChangeStates, FindNext and Enter. Behaviours and events may call back
 * into the animator on the way, so several steps check afterwards what still holds.
 */
#include "engine/animation/Animator.h"

#include "base/Errors.h"
#include "base/text/Format.h"
#include "engine/frame/FrameLoop.h"

namespace rooftop {

DESCRIBE_DERIVED(Animator, Component, Controller, CullingMode, Speed, IsUnscaled, AppliesRootMotion,
	KeepsStateWhenDisabled)

namespace {

// Searches depth first and leaves out the object itself, so of several children with the same name
// the first on the way down wins.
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
	// Starting first keeps a value that is set early: begun later, the controller's defaults would
	// replace it.
	Begin();
	auto place = std::ranges::lower_bound(_parameters, key.Hash, {}, &Parameter::Hash);
	if (place != _parameters.end() && place->Hash == key.Hash)
		return *place;
	// Unknown parameters are inserted where their hash belongs, since the binary search needs them
	// sorted. An insertion may move the others, so a reference from here shouldn't be kept across
	// another search.
	place = std::ranges::lower_bound(_others, key.Hash, {}, &Parameter::Hash);
	if (place == _others.end() || place->Hash != key.Hash)
		place = _others.insert(place, {.Hash = key.Hash});
	return *place;
}

void Animator::SetFloat(AnimatorKey key, float value)
{
	Parameter& parameter = Find(key);
	// Compared before Set overwrites the old value. A parameter that only scales pace or turn
	// isn't asked for, so changing it doesn't make the rules run again.
	_hasChanged |= parameter.IsAskedFor && parameter.Value != value;
	Set(parameter, value);
}

void Animator::Set(Parameter& parameter, float value)
{
	// Counts only changes between zero and not zero: from 0 to 1 adds one, from 1 to 0 takes one
	// away, and setting a set trigger again adds nothing.
	if (parameter.IsTrigger)
		_setTriggers += (value != 0) - (parameter.Value != 0);
	parameter.Value = value;
	parameter.UsedBy = 0;
}

// --- States

int Animator::LayerCount()
{
	Begin();
	return static_cast<int>(_layers.size());
}

Animator::Layer& Animator::FindLayer(int layer)
{
	// LayerCount runs Begin, so the number is compared with the layers of the current controller.
	if (layer < 0 || layer >= LayerCount())
		throw InvalidOperationException(Format("{0} has no layer {1}.", Object().Path(), layer));
	return _layers[layer];
}

// Starts the controller if it is new, or if the object was disabled and the animator doesn't keep its state.
void Animator::Begin()
{
	// The flag is taken even if the state is kept, or HasNothingToDo would be false from then on.
	const bool isForgotten = std::exchange(_wasDisabled, false) && !KeepsStateWhenDisabled;
	if (Controller == _begun && !isForgotten)
		return;
	_rules = Controller ? &AnimatorRules::Of(Controller) : nullptr;
	// Noted before any state is entered, since a behaviour that calls the animator comes back to
	// Begin and would start everything again.
	_begun = Controller;
	_parameters.clear();
	_others.clear();
	_layers.clear();
	_hasChanged = true;
	if (!_rules)
		return;
	_parameters = _rules->Parameters;
	_setTriggers = static_cast<int>(std::ranges::count_if(_parameters, [](const Parameter& parameter) {
		return parameter.IsTrigger && parameter.Value != 0;
	}));
	_layers.resize(_rules->Layers.size());
	for (int i = 0; i < _begun->Layers.Count(); ++i)
	{
		_layers[i].Weight = _begun->Layers[i].Weight;
		if (!_rules->Layers[i].empty())
			Enter(i, _rules->Layers[i][0]);
	}
}

// The layer already has its new state while the former one's behaviours exit. After Begin there is
// no former state, so a restart calls Enter but no Exit.
void Animator::Enter(int layer, const AnimatorRules::State& state, float normalizedTime)
{
	const AnimatorRules* rules = _rules; // a behaviour may change the controller or the state
	if (const AnimatorRules::State* former = std::exchange(_layers[layer].State, &state))
		for (const auto& behaviour : former->Authored->Behaviours)
			behaviour->Exit(*this, layer);
	// The rules are compared first, because a new controller may have fewer layers than this one's
	// number.
	if (_rules != rules || _layers[layer].State != &state)
		return;
	// The new state's own transitions have not been tested yet, so the next round must look at
	// them even if no parameter changes.
	_hasChanged = true;
	const std::shared_ptr<const AnimationClip>& clip = ClipOf(state);
	// A clip of 2 seconds that is entered at 0.25 starts at 0.5 seconds.
	_layers[layer].Playback.Start(clip, clip ? clip->Length * normalizedTime : 0);
	for (const auto& behaviour : state.Authored->Behaviours)
		behaviour->Enter(*this, layer);
}

void Animator::Play(AnimatorKey name, int layer, float normalizedTime)
{
	// FindLayer comes first, as it checks the number and lets Begin renew the rules that are read
	// after it. Playing the current state again restarts it, with Exit and Enter.
	const AnimatorRules::State* state =
		FindLayer(layer).State ? AnimatorRules::Find(_rules->Layers[layer], name.Hash) : nullptr;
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
	// Three seconds into a looping clip of 2 seconds this is 1.5.
	return {asked.State->NameHash,
		clip ? static_cast<float>(asked.Playback.Time() / clip->Length) : 0, clip};
}

const std::shared_ptr<const AnimationClip>& Animator::ClipOf(const AnimatorRules::State& state) const
{
	// The value is cut to a whole number, so 2.9 asks for variant 2. A number without a variant
	// falls back to the state's own clip.
	if (state.Variant >= 0)
		if (const auto* variant = state.Authored->Variants.Find(static_cast<int>(_parameters[state.Variant].Value)))
			return *variant;
	return state.Authored->Clip;
}

// A state that has just begun may lead on at once, or a trigger may have come with what led to it: whoever starts to run
// and strikes in the same frame strikes in that frame.
void Animator::Refresh()
{
	Begin();
	// After four rounds the rest waits for the next Refresh, which goes on because Enter has left
	// the change noted.
	constexpr int most = 4; // rules may lead in a circle
	int changes = 0;
	while (changes < most && ChangeStates())
		++changes;
	// Used triggers are cleared only after the last round, so that other layers can still use them
	// until then. One that no layer has used stays set. Set is called directly, since this
	// clearing is no change for the rules to look at.
	if (changes > 0 && _setTriggers > 0)
		for (Parameter& parameter : _parameters)
			if (parameter.UsedBy)
				Set(parameter, 0);
}

bool Animator::ChangeStates()
{
	// Taken before the search, so that whatever behaviours change while states are entered counts
	// for the next round.
	const bool hasChanged = std::exchange(_hasChanged, false);
	bool isAnyNext = false;
	for (std::size_t i = 0; i < _layers.size(); ++i)
	{
		// All layers choose before any state is entered, so a behaviour in one layer can't sway
		// what another chooses in the same round.
		_layers[i].Next = FindNext(static_cast<int>(i), hasChanged);
		isAnyNext |= _layers[i].Next != nullptr;
	}
	if (!isAnyNext)
		return false;
	// LayerCount is asked each time because it runs Begin: if a behaviour has changed the
	// controller, the fresh layers have no Next, and no state of the old rules is entered.
	for (int i = 0; i < LayerCount(); ++i)
		if (const AnimatorRules::State* next = std::exchange(_layers[i].Next, nullptr))
			Enter(i, *next);
	return true;
}

const AnimatorRules::State* Animator::FindNext(int layer, bool hasChanged)
{
	const AnimatorRules::State* current = _layers[layer].State;
	const ClipPlayback& playback = _layers[layer].Playback;
	if (!current)
		return nullptr;
	// The order decides who wins: the state's own transitions, then states that begin from
	// anywhere, then a changed variant, and last the state that follows the clip's end. Without a
	// change only the last can apply.
	if (hasChanged)
	{
		for (const AnimatorRules::Transition& transition : current->Transitions)
			if (Holds(transition.When, layer))
				return transition.To;
		for (const AnimatorRules::State* state : (_setTriggers > 0 ? _rules->FromAnywhere : _rules->WithoutTrigger)[layer])
			if (Holds(state->When, layer, state == current))
				return state;
		// Returning the current state enters it again, so the new variant plays from its
		// beginning.
		if (current->Variant >= 0 && ClipOf(*current) != playback.Clip())
			return current;
	}
	return playback.IsAtEnd() ? current->Next : nullptr;
}

// A state may only follow itself because of a trigger, and each layer uses a trigger once.
bool Animator::Holds(const AnimatorRules::Condition& condition, int layer, bool needsTrigger)
{
	const std::uint32_t user = 1u << layer;
	for (const AnimatorRules::Test& test : condition)
	{
		const Parameter& parameter = _parameters[test.Parameter];
		// A trigger that this layer has used reads as 0 here, while other layers still see its
		// value.
		if (!test.Holds(parameter.UsedBy & user ? 0 : parameter.Value))
			return false;
		needsTrigger &= !parameter.IsTrigger;
	}
	if (needsTrigger)
		return false;
	// Marked only once all tests have held, so a condition that fails halfway uses up no trigger.
	for (const AnimatorRules::Test& test : condition)
		if (_parameters[test.Parameter].IsTrigger)
			_parameters[test.Parameter].UsedBy |= user;
	return true;
}

// --- Time

// Chests that nobody opens and doors that stand still cost nothing.
bool Animator::HasNothingToDo() const
{
	return _isResting && !_hasChanged && !_wasDisabled && Controller == _begun;
}

void Animator::Animate()
{
	if (HasNothingToDo())
		return;
	const Clock& clock = FrameLoop::Current().Time();
	const float seconds = (IsUnscaled ? clock.UnscaledDeltaTime() : clock.DeltaTime()) * Speed;
	_deltaPosition = {};
	_deltaRotation = Quaternion::Identity;
	Begin();
	for (Layer& layer : _layers)
	{
		const float paced = layer.State ? seconds * Factor(layer.State->Pace) : seconds;
		// Only the first layer may carry the object; the others just move on in time.
		if (&layer == &_layers[0] && layer.Playback.MovesRoot())
			MoveRoot(layer, paced);
		else
			layer.Playback.Advance(paced);
		layer.Playback.Show(Object());
	}
	// Events wait until all layers are shown, so listeners find the finished pose. A listener may
	// stop the animator, hence the check before each layer.
	for (std::size_t i = 0; i < _layers.size() && IsRunning(); ++i)
		_layers[i].Playback.TellEvents(Object());
	if (!IsRunning())
		return;
	// Comes after the events, so parameters that they set count in this frame.
	Refresh();
	// A resting animator returns before the deltas are reset, so it may rest only once they are
	// zero.
	_isResting = _deltaPosition == Vector3::Zero && _deltaRotation == Quaternion::Identity;
	for (std::size_t i = 0; i < _layers.size(); ++i)
	{
		_isResting &= !_layers[i].Playback.Clip() && !_begun->Layers[i].HasIkPass;
		if (_begun->Layers[i].HasIkPass)
			Object().ForAll<IIkPass>([i](IIkPass& pass) { pass.OnAnimatorIk(static_cast<int>(i)); });
	}
}

// Takes the root's movement as the difference before and after advancing. The deltas are kept even
// if they aren't applied. With a turn factor of 0.5, a clip's turn of 30 becomes 15.
void Animator::MoveRoot(Layer& layer, float seconds)
{
	ClipPlayback& playback = layer.Playback;
	const Vector3 position = playback.RootPosition();
	const float turn = playback.RootTurn();
	playback.Advance(seconds);
	_deltaPosition = Object().Rotation() * (playback.RootPosition() - position);
	const float part = layer.State ? Factor(layer.State->Turn) : 1;
	const float turned = (playback.RootTurn() - turn) * part;
	_deltaRotation = turned == 0 ? Quaternion::Identity : Quaternion::FromAxis(Vector3::Up, turned);
	if (AppliesRootMotion && (turned != 0 || _deltaPosition.SquaredLength() > 0))
		Object().Place(Object().Position() + _deltaPosition, Object().Rotation() * _deltaRotation);
}

Vector3 Animator::RootPosition() const
{
	// An object that clips may move has already been placed, and adding the delta would count it
	// twice.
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
	// Only a bone that was found is remembered; a missing one is searched for again in each call.
	if (!known)
		known = FindBelow(Object(), NameOf(bone));
	return known.Get();
}

} // namespace rooftop
