/*
 * Drives the hooks of components from two sides: phases of the frame loop run the lists of running
 * components, while changes of activity or existence call single hooks at once. `Refresh` compares
 * whether a component should run with whether it does, and entering or leaving the lists follows
 * from that. Changes to a whole object first collect its components in `_noted`, and then take one
 * step after another over them. Destroying only queues; `FinishDestroyed` runs the last hooks and
 * then hands over the memory.
 */
#include "engine/scene/Lifecycle.h"

#include "base/Context.h"
#include "engine/flow/Flows.h"
#include "engine/frame/FrameLoop.h"

namespace rooftop {

Lifecycle& Lifecycle::Current() { return Context::Current().Get<Lifecycle>(); }

Lifecycle::Lifecycle()
{
	FrameLoop& frame = FrameLoop::Current();
	frame.Add(FramePhase::PhysicsComponents, [this] {
		// Whatever was enabled since the last phase is started before its first step; the updates
		// and late updates do the same, the animation doesn't.
		RunStarted();
		_physicsSteps.Run([](Component& component) { component.PhysicsStep(); });
	});
	frame.Add(FramePhase::Updates, [this] {
		RunStarted();
		_updates.Run([](Component& component) { component.Update(); });
	});
	frame.Add(FramePhase::Animation, [this] {
		_animations.Run([](Component& component) { component.Animate(); });
	});
	frame.Add(FramePhase::LateUpdates, [this] {
		RunStarted();
		_lateUpdates.Run([](Component& component) { component.LateUpdate(); });
	});
	frame.Add(FramePhase::Destruction, [this] { FinishDestroyed(); });
}

void Lifecycle::RunStarted()
{
	auto start = [this](Component& component) {
		// Leaves the list before its hook runs, so that a hook that throws isn't called again in
		// the next round.
		_starting.Remove(component);
		component._isStarted = true;
		component.WhenStarted();
	};
	// A round covers only those listed when it began. If A enables B while starting, B comes in
	// the second round, and the third finds the list empty and ends the loop.
	while (_starting.Run(start)) // one that starts may bring others
	{
	}
}

void Lifecycle::SetActive(SceneObject& object, bool isActive)
{
	// `_noted` serves as a stack: a hook that changes another object adds its components above
	// this mark and cuts them off again before it returns.
	const std::size_t first = _noted.size();
	object.SpreadActivity(isActive, _noted);
	// All are created before the first is enabled, so an enabled hook can count on the created
	// hooks of its neighbours in the same change.
	if (isActive)
		ForNoted(first, &Lifecycle::CreateIfActive);
	ForNoted(first, &Lifecycle::Refresh);
	_noted.resize(first);
}

void Lifecycle::Create(SceneObject& object)
{
	const std::size_t first = _noted.size();
	object.NoteComponents(_noted);
	ForNoted(first, &Lifecycle::Create);
	_noted.resize(first);
}

void Lifecycle::Finish(SceneObject& object)
{
	const std::size_t first = _noted.size();
	object.MarkFinished();
	// Disables all below the object before the first destroyed hook runs. It leaves `_noted` as
	// long as before, so `first` still holds.
	SetActive(object, false);
	object.NoteComponents(_noted);
	ForNoted(first, &Lifecycle::Finish);
	_noted.resize(first);
}

void Lifecycle::ForNoted(std::size_t first, void (Lifecycle::*step)(Component&))
{
	// Goes by index up to a fixed end, since hooks may make `_noted` grow and move its memory.
	for (std::size_t i = first, end = _noted.size(); i < end; ++i)
		(this->*step)(*_noted[i]);
}

void Lifecycle::Add(Component& component)
{
	Create(component);
	Refresh(component);
}

void Lifecycle::Refresh(Component& component)
{
	bool shallRun = component._isEnabled && component._object->IsActiveInHierarchy();
	// Nothing happens where the state already fits, so repeated calls are harmless. A component
	// that is gone can still be disabled, but not enabled.
	if (component._isRunning && !shallRun)
		Disable(component);
	else if (!component._isRunning && shallRun && !component.IsGone())
		Enable(component);
}

void Lifecycle::Create(Component& component)
{
	// The flag is set before the hook runs, so a call from within the hook, or a later one, finds
	// the work done.
	if (component.IsGone() || std::exchange(component._isCreated, true))
		return;
	RunHook(component, Component::Hook::Created, &Component::WhenCreated);
}

void Lifecycle::CreateIfActive(Component& component)
{
	if (component._object->IsActiveInHierarchy()) // others that were created before it may have changed that
		Create(component);
}

void Lifecycle::Enable(Component& component)
{
	// The flag and the lists are complete before the enabled hook runs. If that hook switches its
	// own component off, `Disable` finds everything in place to undo.
	component._isRunning = true;
	if (component._flows)
		component._flows->SetActive(true);
	if (component.Has(Component::Hook::Started) && !component._isStarted)
		_starting.Add(component);
	if (component.Has(Component::Hook::PhysicsStep))
		_physicsSteps.Add(component);
	if (component.Has(Component::Hook::Update))
		_updates.Add(component);
	if (component.Has(Component::Hook::LateUpdate))
		_lateUpdates.Add(component);
	if (component.Has(Component::Hook::Animate))
		_animations.Add(component);
	RunHook(component, Component::Hook::Enabled, &Component::WhenEnabled);
}

void Lifecycle::Disable(Component& component)
{
	component._isRunning = false;
	if (component._flows)
		component._flows->SetActive(false);
	Forget(component);
	RunHook(component, Component::Hook::Disabled, &Component::WhenDisabled);
}

void Lifecycle::Finish(Component& component)
{
	if (component._isRunning)
		Disable(component);
	// Only a component whose creation was run gets the destroyed hook, and clearing the flag keeps
	// it to one time.
	if (std::exchange(component._isCreated, false))
		RunHook(component, Component::Hook::Destroyed, &Component::WhenDestroyed);
}

void Lifecycle::Forget(Component& component)
{
	_starting.Remove(component);
	_physicsSteps.Remove(component);
	_updates.Remove(component);
	_lateUpdates.Remove(component);
	_animations.Remove(component);
}

void Lifecycle::Destroy(std::unique_ptr<SceneObject> object)
{
	_destroyedObjects.push_back(std::move(object));
}

void Lifecycle::Destroy(Component& component) { _destroyedComponents.push_back(&component); }

void Lifecycle::FinishDestroyed()
{
	std::size_t components = 0;
	std::size_t objects = 0;
	// Last hooks may destroy more, which lands at the end of these lists and is still taken in
	// this pass. Both are therefore read by index, and waiting components go before the next
	// object.
	while (components < _destroyedComponents.size() || objects < _destroyedObjects.size())
	{
		if (components < _destroyedComponents.size())
			Finish(*_destroyedComponents[components++]);
		else
			Finish(*_destroyedObjects[objects++]);
	}
	// Memory is given away only after all hooks have run. Components come first, because releasing
	// one needs the object that holds it.
	for (Component* component : _destroyedComponents)
		FrameLoop::Current().Discard(component->Object().Release(*component));
	for (std::unique_ptr<SceneObject>& object : _destroyedObjects)
		FrameLoop::Current().Discard(std::move(object));
	_destroyedComponents.clear();
	_destroyedObjects.clear();
}

} // namespace rooftop
