#pragma once

#include "base/events/Event.h"
#include "studio/pools/PoolableElement.h"

#include <memory>
#include <string>
#include <vector>

namespace rooftop {

class Container;

// The elements of one kind and key. Those that nobody uses wait under an object that survives scene loads. It
// never shrinks: when all are in use it makes another, a copy of one of its templates by chance.
class PoolContainer
{
public:
	// What comes back keeps its place in the world or within its parent. Elements get their services from the
	// container, if there is one. The event hears of each object that is made.
	PoolContainer(const std::string& holderName, Placing returned, Container* services,
		Event<SceneObject&>& onCreateElement);
	PoolContainer(const PoolContainer&) = delete;
	~PoolContainer();

	void AddElementPrefab(std::shared_ptr<const PoolableElement> prefab);

	// A waiting element by chance, or a new one. `preCreate` sees it before its object becomes active. If `preCreate` or one
	// of the element's hooks fails, the caller gets the error and the pool gets its element back.
	template<class T, class PreCreate>
	T& RetrieveElement(const PreCreate& preCreate)
	{
		PoolableElement& element = TakeElement();
		try
		{
			preCreate(static_cast<T&>(element));
			HandOut(element);
		}
		catch (...)
		{
			TakeBack(element);
			throw;
		}
		return static_cast<T&>(element);
	}

	// Does nothing for an element that isn't handed out.
	void ReturnElement(PoolableElement& element);
	void ReturnAllElements();

	// Destroys all elements that the pool has made.
	void DestroyElements();

	// The elements in use, in the order in which they were handed out. Use the list at once.
	std::vector<PoolableElement*> GetActiveElements() const;

private:
	friend class PoolableElement;

	PoolableElement& TakeElement();
	PoolableElement& CreateElement();
	void HandOut(PoolableElement& element);
	void TakeBack(PoolableElement& element);
	void PutAway(PoolableElement& element);
	static void RunHook(PoolableElement& element, void (PoolableElement::*hook)());
	void Unlink(PoolableElement& element);
	void Forget(PoolableElement& element);
	void ForgetAll();

	const Placing _returned;
	Container* _services;
	Event<SceneObject&>& _onCreateElement;
	std::vector<std::shared_ptr<const PoolableElement>> _elementPrefabs;
	PoolableElement* _firstActive = nullptr;
	PoolableElement* _lastActive = nullptr;
	std::vector<PoolableElement*> _inactiveElements;
	Ref<SceneObject> _holder;
};

} // namespace rooftop
