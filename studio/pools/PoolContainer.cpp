/*
 * Keeps waiting elements in a vector and those in use in a list linked through the elements
 * themselves. Taking one picks a waiting element at random or makes a new one; handing it out
 * links it, activates it and runs its hooks. Returning unlinks it, runs the opposite hooks and
 * leaves it inactive under the holder. Elements point back to their pool, so the pool cuts these
 * pointers when it ends.
 */
#include "studio/pools/PoolContainer.h"

#include "base/Log.h"
#include "base/random/RandomUtility.h"
#include "engine/scene/Lifecycle.h"
#include "engine/scene/Scenes.h"

namespace rooftop {

PoolContainer::PoolContainer(const std::string& holderName, Placing returned, Container* services,
	Event<SceneObject&>& onCreateElement)
	: _returned(returned), _services(services), _onCreateElement(onCreateElement)
{
	SceneObject& holder = Scenes::Current().Create(holderName);
	// Waiting elements hang under the holder, so it has to survive a change of scene.
	Scenes::Current().KeepAcrossLoads(holder);
	_holder = holder;
}

PoolContainer::~PoolContainer() { ForgetAll(); }

void PoolContainer::AddElementPrefab(std::shared_ptr<const PoolableElement> prefab)
{
	_elementPrefabs.push_back(std::move(prefab));
}

PoolableElement& PoolContainer::TakeElement()
{
	if (_inactiveElements.empty())
		return CreateElement();
	const int chosen = RandomUtility::GetRandom(static_cast<int>(_inactiveElements.size()));
	// The last element fills the gap, so nothing else moves: with 5 waiting and 1 chosen, number 4
	// goes to place 1.
	PoolableElement& element = *std::exchange(_inactiveElements[chosen], _inactiveElements.back());
	_inactiveElements.pop_back();
	// A gone element has just been removed from the vector, so each retry has fewer to choose from
	// and the search ends.
	if (element.IsGone())
		return TakeElement();
	element.Object().SetLocalScale(element._template->LocalScale()); // its last user may have changed it
	return element;
}

PoolableElement& PoolContainer::CreateElement()
{
	// Needs at least one template, so AddElementPrefab() must come before the first element is
	// taken.
	const PoolableElement& prefab = *RandomUtility::GetRandom(_elementPrefabs);
	PoolableElement& element = Scenes::Current().Instantiate(prefab,
		{.Parent = _holder.Get(), .Services = _services, .IsActive = false});
	SceneObject& object = element.Object();
	object.SetLocal({Vector3::Zero, Quaternion::Identity, object.LocalScale()});
	object.SetName(prefab.Object().Name());
	element._pool = this;
	// Points into the template, which _elementPrefabs keeps alive.
	element._template = &prefab.Object();
	// Listeners hear of the object while it's still inactive and before its lifecycle begins.
	_onCreateElement.Tell(object);
	Lifecycle::Current().Create(object);
	return element;
}

void PoolContainer::HandOut(PoolableElement& element)
{
	element._isHandedOut = true;
	// Joins the end of the list, before activation and hooks, so these already find the element in
	// use.
	element._previous = std::exchange(_lastActive, &element);
	(element._previous ? element._previous->_next : _firstActive) = &element;
	element.Object().SetActive(true);
	element.Subscribe();
	element.OnRetrieved();
}

// A missing neighbour means an end of the list, so _firstActive or _lastActive moves instead.
// Without A, the list A, B, C begins at B.
void PoolContainer::Unlink(PoolableElement& element)
{
	(element._previous ? element._previous->_next : _firstActive) = element._next;
	(element._next ? element._next->_previous : _lastActive) = element._previous;
	element._previous = element._next = nullptr;
	element._isHandedOut = false;
}

void PoolContainer::ReturnElement(PoolableElement& element)
{
	// Makes a second return harmless; it would otherwise put the element into the vector twice.
	if (element._pool != this || !element._isHandedOut || element.IsGone() || !_holder)
		return;
	// Comes before the hooks, so a hook that returns the element again changes nothing.
	Unlink(element);
	RunHook(element, &PoolableElement::Unsubscribe);
	RunHook(element, &PoolableElement::OnReturned);
	PutAway(element);
}

// An element goes back to the pool even if one of its hooks fails.
void PoolContainer::RunHook(PoolableElement& element, void (PoolableElement::*hook)())
{
	try
	{
		(element.*hook)();
	}
	catch (...)
	{
		Log::Current().WriteException(std::current_exception(), element.Object().Path());
	}
}

void PoolContainer::PutAway(PoolableElement& element)
{
	SceneObject& object = element.Object();
	object.SetActive(false);
	if (object.Parent() != _holder.Get())
		object.SetParent(_holder.Get(), _returned);
	_inactiveElements.push_back(&element);
}

// An element that was taken but not handed out is in neither collection and is put away without
// hooks. Don't pass one that already waits, or it would be listed twice.
void PoolContainer::TakeBack(PoolableElement& element)
{
	if (element._isHandedOut)
		ReturnElement(element);
	else if (element._pool == this && !element.IsGone() && _holder)
		PutAway(element);
}

void PoolContainer::ReturnAllElements()
{
	// Goes through a copy, since each return changes the linked list.
	for (PoolableElement* element : GetActiveElements())
		ReturnElement(*element);
}

void PoolContainer::DestroyElements()
{
	for (PoolableElement* element : GetActiveElements())
		element->Object().Destroy();
	for (PoolableElement* element : _inactiveElements)
		element->Object().Destroy();
	ForgetAll();
}

std::vector<PoolableElement*> PoolContainer::GetActiveElements() const
{
	std::vector<PoolableElement*> elements;
	for (PoolableElement* element = _firstActive; element; element = element->_next)
		if (!element->IsGone())
			elements.push_back(element);
	return elements;
}

// Removes the element from whichever collection holds it, without running hooks or touching its
// object.
void PoolContainer::Forget(PoolableElement& element)
{
	if (element._isHandedOut)
		Unlink(element);
	else
		std::erase(_inactiveElements, &element);
}

void PoolContainer::ForgetAll()
{
	for (PoolableElement* element : _inactiveElements)
		element->_pool = nullptr;
	_inactiveElements.clear();
	// Unlink() moves _firstActive on, which ends the loop. The elements live on without a pool.
	while (_firstActive)
	{
		_firstActive->_pool = nullptr;
		Unlink(*_firstActive);
	}
}

} // namespace rooftop
