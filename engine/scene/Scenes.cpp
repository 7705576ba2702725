/*
 * Owns the loaded scenes and brings new ones in. `Load` only queues; `ContinueLoading` runs in the
 * destruction phase of each frame, builds the load at the front piece by piece and calls `Finish`
 * once it is whole. `Finish` unloads what is replaced, hands out services and only then activates,
 * so first hooks find everything in place. New objects and copies follow the same rule: they are
 * attached and placed first, and activated last. `Lifecycle` and `FrameLoop` must be there before
 * the constructor runs.
 */
#include "engine/scene/Scenes.h"

#include "base/Context.h"
#include "base/Errors.h"
#include "base/Log.h"
#include "base/text/Format.h"
#include "engine/EngineSettings.h"
#include "engine/StartHook.h"
#include "engine/assets/Assets.h"
#include "engine/frame/FrameLoop.h"
#include "engine/rendering/RenderSettings.h"
#include "engine/scene/Lifecycle.h"
#include "engine/scene/ObjectCopier.h"

#include <algorithm>

namespace rooftop {

namespace {

SceneObject* FindActiveObject(SceneObject::ChildRange objects, std::string_view name)
{
	for (SceneObject& object : objects)
	{
		// Skips the whole branch, since nothing below an inactive object is active.
		if (!object.IsActive())
			continue;
		if (object.Name() == name)
			return &object;
		if (SceneObject* found = FindActiveObject(object.Children(), name))
			return found;
	}
	return nullptr;
}

void AddActiveTagged(SceneObject::ChildRange objects, const ObjectTag& tag, std::vector<SceneObject*>& tagged)
{
	for (SceneObject& object : objects)
		if (object.IsActive())
		{
			if (object.Tag() == tag)
				tagged.push_back(&object);
			AddActiveTagged(object.Children(), tag, tagged);
		}
}

} // namespace

Scenes& Scenes::Current() { return Context::Current().Get<Scenes>(); }

Scenes::Scenes()
{
	Begin();
	FrameLoop::Current().Add(FramePhase::Destruction, [this] { ContinueLoading(); });
}

void Scenes::Begin()
{
	// The constructor is private, which make_unique can't get past. This scene comes first, so
	// searches look through it before the others.
	_lasting = &Add(std::unique_ptr<SceneObject>(new SceneObject("Lasting")));
	_active = &Add(std::unique_ptr<SceneObject>(new SceneObject("")));
	// A top object has no parent whose activity it could follow. Unless it is switched on here,
	// nothing put below it would become active.
	for (Scene* scene : {_lasting, _active})
		Lifecycle::Current().SetActive(*scene->_top, true);
}

Scene& Scenes::Add(std::unique_ptr<SceneObject> top)
{
	// The scenes lie behind pointers, so the reference stays good when the vector grows.
	return *_scenes.emplace_back(std::make_unique<Scene>(std::move(top)));
}

std::shared_ptr<const SceneLoad> Scenes::Load(std::string_view name, SceneLoadMode mode)
{
	// The flag falls before the hooks run, so a hook that loads a scene itself doesn't set them
	// off again.
	if (std::exchange(_isFirstLoad, false))
		for (StartMoment moment : {StartMoment::CodeLoaded, StartMoment::BeforeSplashScreen, StartMoment::BeforeSceneLoad})
			StartHook::RunAll(moment);
	return _loads.emplace_back(std::make_shared<SceneLoad>(Assets::Current().GetScene(name), mode));
}

std::shared_ptr<const SceneLoad> Scenes::Load(int buildIndex, SceneLoadMode mode)
{
	const List<std::string>& scenes = Assets::Current().Get<EngineSettings>("Engine")->Scenes;
	if (buildIndex < 0 || buildIndex >= scenes.Count())
		throw ArgumentOutOfRangeException(Format("There is no scene {0}.", buildIndex), "buildIndex");
	return Load(scenes[buildIndex], mode);
}

void Scenes::ContinueLoading()
{
	if (_loads.empty())
		return;
	// Loads are built one at a time, in the order they were asked for. This copy of the pointer
	// keeps the load alive after `pop_front`.
	std::shared_ptr<SceneLoad> load = _loads.front();
	load->_copier.Fill(_priority == LoadingPriority::High ? 10'000 : 1'000);
	if (load->_copier.FilledCount() < load->_copier.Count())
		return;
	// Taken out before `Finish`, so a load that fails is not tried again in the next frame. Its
	// exception goes to those who await it.
	_loads.pop_front();
	try
	{
		Finish(*load);
	}
	catch (...)
	{
		load->_loaded.Fail(std::current_exception());
		return;
	}
	load->_loaded.Succeed();
}

// Objects that the old scenes make in their last hooks stand in the new scene.
void Scenes::Finish(SceneLoad& load)
{
	Scene& scene = Add(load._copier.Take());
	if (load._mode == SceneLoadMode::Replace)
	{
		_active = &scene;
		std::vector<std::unique_ptr<Scene>> replaced;
		// The old scenes leave `_scenes` before their last hooks run, so searches from those hooks
		// no longer find them, and hooks can't disturb this loop.
		for (std::unique_ptr<Scene>& old : _scenes)
			if (old.get() != &scene && old.get() != _lasting)
				replaced.push_back(std::move(old));
		std::erase(_scenes, nullptr);
		Unload(std::move(replaced));
		// Set back after the old scenes' last hooks and before the new scene's first ones, so that
		// what the latter set remains.
		RenderSettings::Current() = {}; // each scene says what differs
	}
	if (_services)
		HandServicesTo(scene.Objects());
	// Settles what was destroyed so far, such as objects left out for want of services, before the
	// scene becomes active.
	Lifecycle::Current().FinishDestroyed();
	Lifecycle::Current().SetActive(*scene._top, true);
	if (!std::exchange(_hasLoaded, true))
		StartHook::RunAll(StartMoment::AfterSceneLoad);
}

// Where something is missing, the object goes with all below it, and the rest of the scene stands.
void Scenes::HandServicesTo(SceneObject::ChildRange objects)
{
	for (SceneObject& object : objects)
	{
		try
		{
			// Only the object's own components, not the branch: a failure further down then costs
			// just the part below it. The loop may go on after `Destroy`, as the iterator already
			// holds the next sibling.
			object.InjectOwn(*_services);
		}
		catch (...)
		{
			Log::Current().WriteException(std::current_exception(),
				Format("{0} is left out of the scene {1}", object.Path(), object.FindScene()->Name()));
			object.Destroy();
			continue;
		}
		HandServicesTo(object.Children());
	}
}

void Scenes::Unload(std::vector<std::unique_ptr<Scene>> scenes)
{
	// Every scene runs its last hooks before any is given away, so these can still reach objects
	// of the other scenes.
	for (const std::unique_ptr<Scene>& scene : scenes)
		Lifecycle::Current().Finish(*scene->_top);
	Lifecycle::Current().FinishDestroyed();
	for (std::unique_ptr<Scene>& scene : scenes)
		FrameLoop::Current().Discard(std::move(scene));
}

void Scenes::Clear()
{
	// `_scenes` is emptied and `Begin` sets up fresh scenes before the unloading, so `_active` and
	// `_lasting` stay valid for hooks that create objects.
	std::vector<std::unique_ptr<Scene>> all = std::exchange(_scenes, {});
	std::ranges::reverse(all); // what came last may need what was there before
	Begin();
	Unload(std::move(all));
	FrameLoop::Current().FreeDiscarded();
}

SceneObject& Scenes::Create(std::string name, SceneObject* parent)
{
	std::unique_ptr<SceneObject> created(new SceneObject(std::move(name)));
	SceneObject& object = *created;
	(parent ? *parent : *_active->_top).Attach(std::move(created));
	// Comes after `Attach`, because it reads the parent's activity.
	object.FollowActivity();
	return object;
}

SceneObject& Scenes::Instantiate(const SceneObject& original, const SpawnOptions& options)
{
	std::unique_ptr<SceneObject> copied = ObjectCopier::Copy(original);
	SceneObject& copy = *copied;
	copy._name += "(Clone)";
	copy._isActive = copy._isActive && options.IsActive;
	// The copy is not in the tree yet: if a service is missing and this throws, it is freed and
	// leaves no trace in the scene.
	if (options.Services)
		copy.Inject(*options.Services);
	(options.Parent ? *options.Parent : *_active->_top).Attach(std::move(copied));
	// World values need the parent, so they are set after `Attach`. Below a parent at x = 10
	// without turn or scale, the position x = 12 becomes the local x = 2.
	if (options.Position)
		copy.SetPosition(*options.Position);
	if (options.Rotation)
		copy.SetRotation(*options.Rotation);
	// Last, so the first hooks see the final place, parent and services.
	copy.FollowActivity();
	return copy;
}

Component& Scenes::InstantiateWith(const Component& original, const SpawnOptions& options)
{
	std::size_t place = 0;
	for (const auto& component : original.Object()._components)
	{
		if (component.get() == &original)
			break;
		// Components that are gone are not counted, as the copy doesn't have them. If the first of
		// three is gone and the third is the original, its copy stands at place 1.
		place += !component->IsGone();
	}
	return *Instantiate(original.Object(), options)._components[place];
}

void Scenes::Move(SceneObject& object, Scene& scene)
{
	object.MoveUnder(*scene._top, Placing::KeepWorld);
}

SceneObject* Scenes::FindObject(std::string_view name) const
{
	for (const std::unique_ptr<Scene>& scene : _scenes)
		if (SceneObject* found = FindActiveObject(scene->Objects(), name))
			return found;
	return nullptr;
}

std::vector<SceneObject*> Scenes::FindAllTagged(const ObjectTag& tag) const
{
	std::vector<SceneObject*> tagged;
	for (const std::unique_ptr<Scene>& scene : _scenes)
		AddActiveTagged(scene->Objects(), tag, tagged);
	return tagged;
}

} // namespace rooftop
