/*
 * Keeps the tree of objects, their placement and their components. Siblings form a linked list of
 * raw pointers: `Attach` takes ownership over from a unique_ptr and `Detach` gives it back, so
 * every move goes through this pair. World placements are worked out late: `NoteMove` marks a
 * branch, and the next `World()` has `FollowParent` do the sum. Changes of activity and the end of
 * objects and components are handed to `Lifecycle`, whose current instance must exist before the
 * first object is made. What is destroyed is marked as gone first and freed later.
 */
#include "engine/scene/SceneObject.h"

#include "base/Errors.h"
#include "base/container/Container.h"
#include "engine/scene/Lifecycle.h"
#include "engine/scene/ObjectEvents.h"
#include "engine/scene/Scene.h"

#include <algorithm>

namespace rooftop {

DESCRIBE_INTERFACE(SceneObject)

SceneObject::SceneObject(std::string name)
	: _name(std::move(name)), _instanceId(Lifecycle::Current().NewInstanceId())
{
}

SceneObject::~SceneObject()
{
	// Each `Detach` moves `_firstChild` on, and the pointer it returns is dropped at once, which
	// deletes the child. The object's own components follow, then `_belongings`, since members go
	// in reverse order of declaration.
	while (_firstChild)
		_firstChild->Detach();
}

std::string SceneObject::Path() const
{
	return IsTop() ? _name : _parent->Path().append("/").append(_name);
}

void SceneObject::SetActive(bool isActive)
{
	if (isActive == _isActive)
		return;
	_isActive = isActive;
	FollowActivity();
}

void SceneObject::FollowActivity()
{
	// An object without a parent has nothing to follow; `Scenes` switches the top of a scene on
	// directly.
	if (_parent)
		Lifecycle::Current().SetActive(*this, _parent->_isActiveInHierarchy);
}

void SceneObject::SpreadActivity(bool isActive, std::vector<Component*>& concerned)
{
	isActive = isActive && _isActive;
	// Below an inactive object nothing is active in the hierarchy, so an unchanged flag means an
	// unchanged branch. A child that is itself switched off stays false when its parent wakes, and
	// the walk ends there.
	if (isActive == _isActiveInHierarchy)
		return;
	_isActiveInHierarchy = isActive;
	for (const auto& component : _components)
		concerned.push_back(component.get());
	for (SceneObject& child : Children())
		child.SpreadActivity(isActive, concerned);
}

void SceneObject::Destroy()
{
	if (IsGone())
		return;
	// The marks come first, so that a second call, also one from within, returns above and never
	// detaches twice.
	MarkGone();
	for (const auto& component : _components)
		component->MarkGone();
	Lifecycle::Current().Destroy(Detach());
}

void SceneObject::MarkFinished()
{
	// Marks the whole branch. `MoveUnder` reads the flag to finish whatever is still put below it.
	_isFinished = true;
	MarkGone();
	for (const auto& component : _components)
		component->MarkGone();
	for (SceneObject& child : Children())
		child.MarkFinished();
}

void SceneObject::NoteComponents(std::vector<Component*>& all) const
{
	for (const auto& component : _components)
		all.push_back(component.get());
	for (SceneObject& child : Children())
		child.NoteComponents(all);
}

// Only the top object knows its scene, so this climbs. A destroyed object keeps its `_parent` and
// still finds the scene it stood in.
Scene* SceneObject::FindScene() const { return _parent ? _parent->FindScene() : _scene; }

SceneObject* SceneObject::Parent() const { return IsTop() ? nullptr : _parent; }

void SceneObject::SetParent(SceneObject* parent, Placing placing)
{
	MoveUnder(parent ? *parent : *FindScene()->_top, placing);
}

void SceneObject::MoveUnder(SceneObject& parent, Placing placing)
{
	if (IsGone())
		return;
	// The walk starts at the new parent itself, so an object can't become its own parent either.
	// It runs before `Detach`, and a throw leaves the tree as it was.
	for (const SceneObject* above = &parent; above; above = above->_parent)
		if (above == this)
			throw InvalidOperationException(Path() + " can't stand below itself.");

	// Must be read before the move, as afterwards it would be worked out from the new parent.
	// Without turn or scale, an object at x = 5 that goes below a parent at x = 2 gets the local x
	// = 3.
	const Placement world = World();
	parent.Attach(Detach());
	if (placing == Placing::KeepWorld)
		SetLocal(IsTop() ? world : parent.World().ToInner(world));
	for (const auto& component : _components)
		component->WhenMoved(placing);
	// The last hooks of such a parent run or have run, so the newcomer is finished as well instead
	// of staying active below it.
	if (parent._isFinished)
		Lifecycle::Current().Finish(*this);
	else
		FollowActivity();
}

void SceneObject::Attach(std::unique_ptr<SceneObject> newChild, SceneObject* next)
{
	SceneObject& child = *newChild.release();
	// Without a `next` the child goes last; its old links are overwritten here.
	SceneObject* previous = next ? next->_previous : _lastChild;
	child._parent = this;
	child._previous = previous;
	child._next = next;
	(previous ? previous->_next : _firstChild) = &child;
	(next ? next->_previous : _lastChild) = &child;
	++_childCount;
	child.NoteMove();
}

// The object still knows where it was, so that it can go on there until the end of the frame.
std::unique_ptr<SceneObject> SceneObject::Detach()
{
	(_previous ? _previous->_next : _parent->_firstChild) = _next;
	(_next ? _next->_previous : _parent->_lastChild) = _previous;
	--_parent->_childCount;
	// The caller now owns the object: to drop the result is to delete it.
	return std::unique_ptr<SceneObject>(this);
}

int SceneObject::SiblingIndex() const
{
	int index = 0;
	for (const SceneObject* sibling = _previous; sibling; sibling = sibling->_previous)
		++index;
	return index;
}

void SceneObject::SetSiblingIndex(int index)
{
	if (IsGone() || !_parent)
		return;
	SceneObject& parent = *_parent;
	// Detached first, so the index counts only the others. With A, B, C, moving A to 1 leaves B, C
	// and puts it before C: B, A, C. A negative index gives the first place, one that is too large
	// the last.
	std::unique_ptr<SceneObject> self = Detach();
	SceneObject* next = parent._firstChild;
	while (next && index-- > 0)
		next = next->_next;
	parent.Attach(std::move(self), next);
}

SceneObject* SceneObject::FindChild(std::string_view path) const
{
	// "Skin/Head" gives the name "Skin", and the search goes on below that child with "Head".
	// Without a slash the name is the whole path. The first child of the name decides; later ones
	// of the same name are not tried.
	std::string_view name = path.substr(0, path.find('/'));
	for (SceneObject& child : Children())
		if (child._name == name)
			return name.size() == path.size() ? &child : child.FindChild(path.substr(name.size() + 1));
	return nullptr;
}

void SceneObject::SetLocal(const Placement& placement)
{
	_local = placement;
	NoteMove();
}

void SceneObject::SetPosition(const Vector3& position)
{
	SetLocalPosition(IsTop() ? position : _parent->World().ToInner(position));
}

void SceneObject::SetRotation(const Quaternion& rotation)
{
	// Takes the parent's turn off from the left, so that parent times local gives the wanted
	// rotation again.
	SetLocalRotation(IsTop() ? rotation : _parent->Rotation().Inverse() * rotation);
}

void SceneObject::Place(const Vector3& position, const Quaternion& rotation)
{
	SetPosition(position);
	SetRotation(rotation);
}

void SceneObject::FollowParent() const
{
	// The parent is brought up to date first, so no object is ever up to date below one that is
	// marked as moved.
	_world = IsTop() ? _local : _parent->World().ToOuter(_local);
	_hasMoved = false;
}

void SceneObject::NoteMove()
{
	// All below are marked already, so several moves without a read between them cost one walk.
	// Change hooks for moves therefore run again only after someone has read the world placement.
	if (_hasMoved)
		return;
	_hasMoved = true;
	TellChange();
	for (SceneObject& child : Children())
		child.NoteMove();
}

void SceneObject::RunChangeHooks()
{
	for (const auto& component : _components)
		if (component->Has(Component::Hook::Changed))
			component->WhenChanged();
}

Component& SceneObject::Add(const Description& kind, Container* services)
{
	// The cast is unchecked: `kind` must describe a class derived from Component.
	std::unique_ptr<Component> component(static_cast<Component*>(kind.Record->New()));
	Component& added = *component;
	Take(std::move(component), kind, services);
	return added;
}

void SceneObject::Take(std::unique_ptr<Component> newComponent, const Description& kind, Container* services)
{
	static int lastNumber = 0;
	// Zero means not numbered yet. Each class gets its number once, from 1 on, when its first
	// component is taken in.
	if (kind.Record->Number == 0)
		kind.Record->Number = ++lastNumber;
	Component& component = *newComponent;
	component._object = this;
	component._kind = &kind;
	component._hooks = kind.Record->Hooks;
	_hasChangeHooks = _hasChangeHooks || component.Has(Component::Hook::Changed);
	// Services come before the component is listed or reaches `Lifecycle`. If this throws, the
	// component is freed and never joins the list. `_object` is set already, so it can reach its
	// object meanwhile.
	if (services)
		_belongings.Add(services->Inject(component, kind));
	_components.push_back(std::move(newComponent));
	// On an inactive object the component waits until `SpreadActivity` collects it.
	if (_isActiveInHierarchy)
		Lifecycle::Current().Add(component);
}

void SceneObject::InjectOwn(Container& services)
{
	// An index survives the growth of the vector, where an iterator would not. The end is fixed
	// beforehand, so newcomers are not injected here a second time.
	for (std::size_t i = 0, end = _components.size(); i < end; ++i) // they may add others
		_belongings.Add(services.Inject(*_components[i], _components[i]->Kind()));
}

void SceneObject::Inject(Container& services)
{
	InjectOwn(services);
	for (SceneObject& child : Children())
		child.Inject(services);
}

const Event<>& SceneObject::WhenDisabled() { return ObjectEvents::Of(*this).Disabled; }

const Event<>& SceneObject::WhenDestroyed() { return ObjectEvents::Of(*this).Destroyed; }

void SceneObject::KeepUntyped(void* thing, void (*free)(void* thing))
{
	// The new thing goes in front of all that is held already, which is what lets it be freed
	// last.
	Belongings all;
	all.Add(thing, free);
	all.Add(std::move(_belongings));
	_belongings = std::move(all);
}

Component* SceneObject::Find(const Description& type) const
{
	for (const auto& component : _components)
		if (!component->IsGone() && component->SeenAs(type))
			return component.get();
	return nullptr;
}

void SceneObject::Remove(Component& component)
{
	if (component.IsGone())
		return;
	// The component stays in the list until `Release` takes it out, so searches have to skip those
	// that are gone.
	component.MarkGone();
	Lifecycle::Current().Destroy(component);
}

std::unique_ptr<Component> SceneObject::Release(Component& component)
{
	// The component must be one of this object's; there is no check for a miss.
	auto place = std::find_if(_components.begin(), _components.end(),
		[&](const auto& owned) { return owned.get() == &component; });
	std::unique_ptr<Component> released = std::move(*place);
	_components.erase(place);
	return released;
}

} // namespace rooftop
