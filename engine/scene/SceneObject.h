#pragma once

#include "base/container/Belongings.h"
#include "base/events/Event.h"
#include "base/records/Describe.h"
#include "engine/scene/As.h"
#include "engine/scene/LayerMask.h"
#include "engine/scene/ObjectTag.h"
#include "engine/scene/Placement.h"

#include <iterator>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace rooftop {

class Scene;

// What an object keeps when it gets another parent.
enum class Placing
{
	KeepWorld,
	KeepLocal,
};

// A thing in a scene: a name, a place in space and in the tree of objects, and components. The scene or the
// parent owns it, others hold a `Ref<SceneObject>`.
class SceneObject final : public Referable
{
public:
	class ChildRange;

	~SceneObject();
	SceneObject(const SceneObject&) = delete;

	const std::string& Name() const { return _name; }
	void SetName(std::string name) { _name = std::move(name); }

	// A number that no other object of the run has.
	int InstanceId() const { return _instanceId; }

	// Its name behind those of its parents: "City/Hero/Skin".
	std::string Path() const;

	// The layer is the object's alone, not its children's.
	rooftop::Layer Layer() const { return _layer; }
	void SetLayer(rooftop::Layer layer)
	{
		_layer = layer;
		TellChange();
	}

	const ObjectTag& Tag() const { return _tag; }
	void SetTag(const ObjectTag& tag) { _tag = tag; }

	// Its own switch, and whether all its parents are active too.
	bool IsActive() const { return _isActive; }
	bool IsActiveInHierarchy() const { return _isActiveInHierarchy; }
	void SetActive(bool isActive);

	// It counts as gone at once: references say so, its parent and its scene no longer list it. It goes on
	// until the end of the frame; then its components are disabled and destroyed, and with it go the children
	// that it still has.
	void Destroy();

	// The scene that the object stands in; null for a template.
	Scene* FindScene() const;

	// The parent; null at the top of a scene.
	SceneObject* Parent() const;

	// It becomes the last child; without a parent, the last at the top of its scene.
	void SetParent(SceneObject* parent, Placing placing = Placing::KeepWorld);

	// The children in order. A loop over them may destroy or move away the child that it has reached.
	ChildRange Children() const;
	int ChildCount() const { return _childCount; }

	// Its place among its siblings. A place beyond the last one is the last one.
	int SiblingIndex() const;
	void SetSiblingIndex(int index);

	// A child by its name, or one further down by its path: "Skin/Head". Null if there is none.
	SceneObject* FindChild(std::string_view path) const;

	const Placement& Local() const { return _local; }
	const Placement& World() const
	{
		if (_hasMoved)
			FollowParent();
		return _world;
	}
	void SetLocal(const Placement& placement);

	const Vector3& LocalPosition() const { return _local.Position; }
	const Quaternion& LocalRotation() const { return _local.Rotation; }
	const Vector3& LocalScale() const { return _local.Scale; }
	void SetLocalPosition(const Vector3& position) { SetLocal({position, _local.Rotation, _local.Scale}); }
	void SetLocalRotation(const Quaternion& rotation)
	{
		// Four zeros are no rotation, and rounding errors must not grow from turn to turn.
		SetLocal({_local.Position, rotation.Normalized(), _local.Scale});
	}
	void SetLocalScale(const Vector3& scale) { SetLocal({_local.Position, _local.Rotation, scale}); }

	const Vector3& Position() const { return World().Position; }
	const Quaternion& Rotation() const { return World().Rotation; }
	const Vector3& WorldScale() const { return World().Scale; }
	void SetPosition(const Vector3& position);
	void SetRotation(const Quaternion& rotation);
	void Place(const Vector3& position, const Quaternion& rotation);

	Vector3 Right() const { return Rotation() * Vector3::Right; }
	Vector3 Up() const { return Rotation() * Vector3::Up; }
	Vector3 Forward() const { return Rotation() * Vector3::Forward; }

	// A new component behind those that it has, handed the services that it asks for if there is a container.
	template<class T>
	T& Add(Container* services = nullptr)
	{
		auto component = std::make_unique<T>();
		T& added = *component;
		Take(std::move(component), RecordOf<T>::Info, services);
		return added;
	}

	// The same for a class that is told at run time.
	Component& Add(const Description& kind, Container* services = nullptr);

	// The first component of the class; a new one if there is none.
	template<class T>
	T& FindOrAdd(Container* services = nullptr)
	{
		T* found = Find<T>();
		return found ? *found : Add<T>(services);
	}

	// Takes a component away as `Destroy` does an object.
	void Remove(Component& component);

	// The first component that is a T, which may be a plain interface; null if there is none.
	template<class T>
	T* Find() const
	{
		for (const auto& component : _components)
			if (T* found = component->IsGone() ? nullptr : As<T>(*component))
				return found;
		return nullptr;
	}

	// Calls `act` with each component that is a T. It may add and remove components.
	template<class T, class Act>
	void ForAll(Act act) const
	{
		for (std::size_t i = 0; i < _components.size(); ++i)
			if (T* found = _components[i]->IsGone() ? nullptr : As<T>(*_components[i]))
				act(*found);
	}

	template<class T>
	std::vector<T*> FindAll() const
	{
		std::vector<T*> all;
		AddAll(all, false);
		return all;
	}

	// The first whose class is, or derives from, the type told at run time.
	Component* Find(const Description& type) const;

	// The first component on the object itself or below it, active or not, each object before its children.
	template<class T> T* FindInChildren() const;

	template<class T>
	std::vector<T*> FindAllInChildren() const
	{
		std::vector<T*> all;
		AddAll(all, true);
		return all;
	}

	// The nearest component on the object itself or above it.
	template<class T>
	T* FindInParents() const
	{
		for (const SceneObject* object = this; object; object = object->_parent)
			if (T* found = object->Find<T>())
				return found;
		return nullptr;
	}

	// For outsiders: each time that it becomes inactive, and once when it is destroyed, at the end of that
	// frame.
	const Event<>& WhenDisabled();
	const Event<>& WhenDestroyed();

	// Frees the thing after the components and all that they were handed. Meant for the container of their services.
	template<class T>
	void Keep(std::unique_ptr<T> thing)
	{
		KeepUntyped(thing.release(), [](void* kept) { delete static_cast<T*>(kept); });
	}

private:
	friend class Lifecycle;
	friend class ObjectCopier;
	friend class Scene;
	friend class Scenes;
	friend class TemplateBuilder;

	explicit SceneObject(std::string name);

	template<class T> void AddAll(std::vector<T*>& all, bool withChildren) const;

	void Take(std::unique_ptr<Component> component, const Description& kind, Container* services);
	void InjectOwn(Container& services); // its components
	void Inject(Container& services);    // and those of all below it
	void KeepUntyped(void* thing, void (*free)(void* thing));
	std::unique_ptr<Component> Release(Component& component);

	// Puts a child before the sibling, or last. The parent owns it until it is detached.
	void Attach(std::unique_ptr<SceneObject> child, SceneObject* before = nullptr);
	std::unique_ptr<SceneObject> Detach();

	void MoveUnder(SceneObject& parent, Placing placing);

	void FollowActivity();
	void SpreadActivity(bool isActive, std::vector<Component*>& concerned);
	void NoteComponents(std::vector<Component*>& all) const;
	void MarkFinished();

	bool IsTop() const { return !_parent || _parent->_scene; }
	void FollowParent() const;
	void NoteMove();
	void TellChange()
	{
		if (_hasChangeHooks)
			RunChangeHooks();
	}
	void RunChangeHooks();

	std::string _name;
	int _instanceId = 0;
	int _childCount = 0;
	rooftop::Layer _layer = Layer::Default;
	bool _isActive = true;
	bool _isActiveInHierarchy = false;
	bool _isFinished = false; // its last hooks run or have run
	bool _hasChangeHooks = false; // a component of its listens, or did once

	ObjectTag _tag;

	mutable bool _hasMoved = true;  // since `_world` was worked out; then all objects below it have moved too
	mutable Placement _world;
	Placement _local;

	SceneObject* _parent = nullptr;
	SceneObject* _firstChild = nullptr;
	SceneObject* _lastChild = nullptr;
	SceneObject* _previous = nullptr;
	SceneObject* _next = nullptr;
	Scene* _scene = nullptr; // of the one object above all others in a scene
	Belongings _belongings;  // of the components
	std::vector<std::unique_ptr<Component>> _components;
};

class SceneObject::ChildRange
{
public:
	class Iterator
	{
	public:
		explicit Iterator(SceneObject* child) : _child(child), _next(child ? child->_next : nullptr) {}

		SceneObject& operator*() const { return *_child; }
		Iterator& operator++() { return *this = Iterator(_next); }
		bool operator==(const Iterator& other) const { return _child == other._child; }

	private:
		SceneObject* _child;
		SceneObject* _next;
	};

	explicit ChildRange(SceneObject* first) : _first(first) {}

	Iterator begin() const { return Iterator(_first); }
	Iterator end() const { return Iterator(nullptr); }

private:
	SceneObject* _first;
};

inline SceneObject::ChildRange SceneObject::Children() const { return ChildRange(_firstChild); }

template<class T>
void SceneObject::AddAll(std::vector<T*>& all, bool withChildren) const
{
	for (const auto& component : _components)
		if (T* found = component->IsGone() ? nullptr : As<T>(*component))
			all.push_back(found);
	if (withChildren)
		for (const SceneObject& child : Children())
			child.AddAll(all, true);
}

template<class T>
T* SceneObject::FindInChildren() const
{
	if (T* found = Find<T>())
		return found;
	for (SceneObject& child : Children())
		if (T* found = child.FindInChildren<T>())
			return found;
	return nullptr;
}

} // namespace rooftop
