#include "engine/scene/Scenes.h"

#include "base/Context.h"

namespace rooftop {

namespace {

SceneObject* FindActiveObject(SceneObject::ChildRange objects, std::string_view name)
{
	for (SceneObject& object : objects)
	{
		if (!object.IsActive())
			continue;
		if (object.Name() == name)
			return &object;
		if (SceneObject* found = FindActiveObject(object.Children(), name))
			return found;
	}
	return nullptr;
}

} // namespace

Scenes& Scenes::Current() { return Context::Current().Get<Scenes>(); }

Scenes::Scenes()
{
	for (const char* name : {"Lasting", ""})
		_scenes.push_back(std::make_unique<Scene>(name));
	_lasting = _scenes.front().get();
	_active = _scenes.back().get();
}

SceneObject& Scenes::Create(std::string name, SceneObject* parent)
{
	std::unique_ptr<SceneObject> created(new SceneObject(std::move(name)));
	SceneObject& object = *created;
	(parent ? *parent : _active->_top).Attach(std::move(created));
	object.FollowActivity();
	return object;
}

void Scenes::Move(SceneObject& object, Scene& scene)
{
	object.MoveUnder(scene._top, Placing::KeepWorld);
}

SceneObject* Scenes::FindObject(std::string_view name) const
{
	for (const std::unique_ptr<Scene>& scene : _scenes)
		if (SceneObject* found = FindActiveObject(scene->Objects(), name))
			return found;
	return nullptr;
}

} // namespace rooftop
