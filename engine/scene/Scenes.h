#pragma once

#include "engine/scene/Scene.h"

#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace rooftop {

// All loaded scenes. One of them is the active one, where new objects go.
class Scenes
{
public:
	static Scenes& Current();

	Scenes();
	Scenes(const Scenes&) = delete;

	Scene& Active() { return *_active; }

	// A new empty object, at the top of the active scene if it gets no parent.
	SceneObject& Create(std::string name, SceneObject* parent = nullptr);

	// Moves an object, with all below it, to the top of another scene.
	void Move(SceneObject& object, Scene& scene);

	// Moves it to a scene that stays when others are replaced.
	void KeepAcrossLoads(SceneObject& object) { Move(object, *_lasting); }

	// The first active object of that name in all scenes; null if there is none.
	SceneObject* FindObject(std::string_view name) const;

	// The first component that is a T, on an active object in any scene; null if there is none.
	template<class T>
	T* Find() const
	{
		for (const std::unique_ptr<Scene>& scene : _scenes)
			if (T* found = FindActive<T>(scene->_top))
				return found;
		return nullptr;
	}

private:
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
};

} // namespace rooftop
