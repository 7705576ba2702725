#pragma once

#include "engine/scene/Scene.h"
#include "engine/scene/SceneLoad.h"

#include <deque>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace rooftop {

// How a copy of an object comes into the world.
struct SpawnOptions
{
	SceneObject* Parent = nullptr;      // keeps its local place; without a parent it joins the active scene
	std::optional<Vector3> Position;    // in the world
	std::optional<Quaternion> Rotation;
	Container* Services = nullptr;      // hands its components what they ask for
	bool IsActive = true;               // or else it waits for someone to activate it
};

// All loaded scenes. One of them is the active one, where new objects go.
class Scenes
{
public:
	static Scenes& Current();

	Scenes();
	Scenes(const Scenes&) = delete;

	Scene& Active() { return *_active; }

	// Begins to load a scene, told by its name or by its place in the engine's settings.
	std::shared_ptr<const SceneLoad> Load(std::string_view name, SceneLoadMode mode = SceneLoadMode::Replace);
	std::shared_ptr<const SceneLoad> Load(int buildIndex, SceneLoadMode mode = SceneLoadMode::Replace);
	void SetLoadingPriority(LoadingPriority priority) { _priority = priority; }

	// Destroys everything, as the end of the run does while the services are still there.
	void Clear();

	// The container that hands the components of loaded scenes what they ask for. An object that lacks something
	// is left out of the scene, and the log tells which.
	void SetServices(Container* services) { _services = services; }

	// A new empty object, at the top of the active scene if it gets no parent.
	SceneObject& Create(std::string name, SceneObject* parent = nullptr);

	// A copy of a template, or of any other object, with all below it. Its components get their services
	// before the first hook runs. "(Clone)" stands behind its name.
	SceneObject& Instantiate(const SceneObject& original, const SpawnOptions& options = {});

	// Copies the object of a component, and answers the copy's component. T may also be an interface of one.
	template<class T>
	T& Instantiate(const T& original, const SpawnOptions& options = {})
	{
		const auto& component = dynamic_cast<const Component&>(original);
		return *As<T>(InstantiateWith(component, options));
	}

	// Moves an object, with all below it, to the top of another scene.
	void Move(SceneObject& object, Scene& scene);

	// Moves an object to a scene that stays when others are replaced.
	void KeepAcrossLoads(SceneObject& object) { Move(object, *_lasting); }

	// The first active object of that name in all scenes; null if there is none.
	SceneObject* FindObject(std::string_view name) const;

	// All active objects with the tag, in all scenes. It looks at every object there is.
	std::vector<SceneObject*> FindAllTagged(const ObjectTag& tag) const;

	// The first component that is a T, on an active object in any scene; null if there is none.
	template<class T>
	T* Find() const
	{
		for (const std::unique_ptr<Scene>& scene : _scenes)
			if (T* found = FindActive<T>(*scene->_top))
				return found;
		return nullptr;
	}

private:
	void Begin();
	void ContinueLoading();
	void Finish(SceneLoad& load);
	void HandServicesTo(SceneObject::ChildRange objects);
	void Unload(std::vector<std::unique_ptr<Scene>> scenes);
	Scene& Add(std::unique_ptr<SceneObject> top);

	Component& InstantiateWith(const Component& original, const SpawnOptions& options);

	template<class T>
	static T* FindActive(const SceneObject& parent)
	{
		if (T* found = parent.Find<T>())
			return found;
		for (SceneObject& child : parent.Children())
			if (T* found = child.IsActive() ? FindActive<T>(child) : nullptr)
				return found;
		return nullptr;
	}

	std::vector<std::unique_ptr<Scene>> _scenes;
	Scene* _lasting;
	Scene* _active;
	Container* _services = nullptr;
	LoadingPriority _priority = LoadingPriority::Normal;
	std::deque<std::shared_ptr<SceneLoad>> _loads;
	bool _isFirstLoad = true;
	bool _hasLoaded = false;
};

} // namespace rooftop
