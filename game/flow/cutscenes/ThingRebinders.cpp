/*
 * Puts the game's own camera, car and locker, and objects or materials for the platform, in the
 * place of proxies in a cutscene, and turns the music down. A rebinder works in up to three steps:
 * Prepare finds services and may hide a proxy, Rebind points the timeline at the real object or
 * starts a flow, and Complete ends what must not last. Prepare has to come first, since the later
 * steps use the pointers it stores. What runs over several frames is held in a Flows member and
 * stopped in Complete.
 */
#include "base/container/Container.h"
#include "base/ids/DistrictId.h"
#include "engine/animation/Animator.h"
#include "engine/cameras/Camera.h"
#include "engine/cameras/VirtualCamera.h"
#include "engine/flow/Flows.h"
#include "engine/flow/Waits.h"
#include "engine/phone/IDevice.h"
#include "engine/rendering/Renderer.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Scenes.h"
#include "game/audio/IMusicManager.h"
#include "game/audio/MixerSnapshotType.h"
#include "game/camera/ICameraManager.h"
#include "game/camera/IThirdPersonCamera.h"
#include "game/city/ICar.h"
#include "game/city/ICarTrafficService.h"
#include "game/city/IDistrictAreas.h"
#include "game/core/GameTime.h"
#include "game/flow/ICutsceneRebinder.h"
#include "game/flow/cutscenes/CutsceneProviders.h"
#include "game/flow/cutscenes/CutsceneRebindUtility.h"

#include <algorithm>

// What a cutscene does with cameras, cars, the music and other things.
namespace rooftop {

ENUM(Platform, Android, Ios, Desktop)

namespace {

using CutsceneRebindUtility::GetObjectAnimator;

// The timeline moves the game's own camera for cutscenes, which stands in the cutscene, since curves tell places within it.
class CameraRebinder final : public ICutsceneRebinder
{
public:
	Ref<SceneObject> CameraTransform; // of the proxy
	Ref<Animator> CameraAnimator;

	void Prepare(Container& services) override
	{
		_cameras = &services.Resolve<ICameraManager>();
		CameraTransform->SetActive(false);
	}

	void Rebind(TimelinePlayer& timeline) override
	{
		_cameras->SetCamera(CameraType::CutsceneCamera);
		_cameras->UpdatePhysicalCameraState(CameraType::Game); // no other camera draws the cutscene
		SceneObject& camera = _cameras->GetCamera(CameraType::CutsceneCamera)->Transform();
		// The parent is set before the pose, so that Place has the last word on where the camera
		// stands when the timeline takes over.
		camera.SetParent(CameraTransform->Parent());
		camera.Place(CameraTransform->Position(), CameraTransform->Rotation());
		CutsceneRebindUtility::Rebind(timeline, *CameraTransform, camera);
		CutsceneRebindUtility::Rebind(timeline, *CameraAnimator, GetObjectAnimator(camera));
	}

	void Complete() override
	{
		// Rebind hung the camera beside the proxy, so it has to be kept across loads, or it could
		// go when the cutscene's scene does.
		if (const IThirdPersonCamera* camera = _cameras->GetCamera(CameraType::CutsceneCamera))
			Scenes::Current().KeepAcrossLoads(camera->Transform());
		_cameras->SetCamera(CameraType::Game);
	}

	DESCRIBED(CameraRebinder)

private:
	ICameraManager* _cameras = nullptr;
};

// The game's camera follows that of the cutscene, so that play begins with the same view.
class ResetCutsceneCamera final : public ICutsceneRebinder
{
public:
	Ref<Camera> TargetCamera;
	Ref<VirtualCamera> TargetVirtualCamera; // used instead of the first if it is set

	void Prepare(Container& services) override { _cameras = &services.Resolve<ICameraManager>(); }
	void Rebind(TimelinePlayer&) override { _flows.Start(Follow()); }

	void Complete() override
	{
		// The flow stops first, or it could go on changing the field of view after the game's
		// camera has taken over.
		_flows.Stop();
		_cameras->UpdatePhysicalCameraState(CameraType::Game);
	}

	DESCRIBED(ResetCutsceneCamera)

private:
	// Copies the pose and field of view of the followed camera once a frame. It ends by itself
	// when that object is destroyed or inactive, and otherwise runs until Complete.
	Flow<> Follow()
	{
		IThirdPersonCamera& camera = *_cameras->GetCamera(CameraType::CutsceneCamera);
		const Component* source = TargetCamera.Get();
		if (TargetVirtualCamera.IsSet())
			source = TargetVirtualCamera.Get();
		// Held as a Ref, not as the bare pointer, so that the loop can notice when the component
		// is destroyed between two frames.
		const Ref<const Component> followed = source;
		while (followed && followed->Object().IsActiveInHierarchy())
		{
			const float fov = TargetVirtualCamera ? TargetVirtualCamera->FieldOfView : TargetCamera->FieldOfView;
			camera.Transform().Place(followed->Object().Position(), followed->Object().Rotation());
			camera.SetFOV(fov);
			_cameras->SetCurrentFOV(fov);
			co_await NextFrame();
		}
	}

	ICameraManager* _cameras = nullptr;
	Flows _flows;
};

// Aims a virtual camera at the provider's car. Without a car the camera keeps the target it had,
// whereas CarRebinder throws.
class VirtualCameraLookAtCarRebinder final : public ICutsceneRebinder
{
public:
	Ref<VirtualCamera> TargetVirtualCamera;
	CutsceneCarProvider CarProvider;

	void Prepare(Container& services) override { CarProvider.Prepare(services); }

	void Rebind(TimelinePlayer&) override
	{
		if (const ICar* car = CarProvider.Car())
			TargetVirtualCamera->LookAt = car->Body();
	}

	DESCRIBED(VirtualCameraLookAtCarRebinder)
};

// Lets a car of the city play the part of the proxy. Rebind remembers the car's body and former
// parent, and Complete uses these instead of asking the provider again, so the same car goes back
// even if the provider would now name another.
class CarRebinder final : public ICutsceneRebinder
{
public:
	Ref<SceneObject> Root; // of the proxy
	CutsceneCarProvider CarProvider;

	void Prepare(Container& services) override
	{
		CarProvider.Prepare(services);
		_traffic = &services.Resolve<ICarTrafficService>();
	}

	// The street ahead is empty meanwhile. The car becomes a part of the cutscene, since curves tell places within that.
	void Rebind(TimelinePlayer& timeline) override
	{
		const ICar* car = CarProvider.Car();
		if (!car)
			throw InvalidOperationException("Car for cutscene rebinding not found!");
		_car = car->Body();
		_parent = car->Body().Parent();
		car->Body().SetParent(Root->Parent());
		car->Body().Place(Root->Position(), Root->Rotation());
		CutsceneRebindUtility::Rebind(timeline, GetObjectAnimator(*Root), GetObjectAnimator(car->Body()));
		constexpr float Way = 64; // metres, as far as a car gets in a film
		// The centre lies 64 / 2 = 32 metres ahead of the proxy, along its forward direction, and
		// the size passed is 32 as well.
		_street = _traffic->AddStopArea(Root->Position() + Root->Forward() * (Way / 2), Way / 2);
	}

	void Complete() override
	{
		// Either may be empty here, for instance when Rebind threw because there was no car.
		if (_street)
			_street->Destroy();
		if (_car)
			_car->SetParent(_parent.Get());
	}

	DESCRIBED(CarRebinder)

private:
	ICarTrafficService* _traffic = nullptr;
	Ref<SceneObject> _car;
	Ref<SceneObject> _parent;
	Ref<SceneObject> _street;
};

// The locker of a district plays in the cutscene, if it is there.
class DistrictLockerRebinder final : public ICutsceneRebinder
{
public:
	rooftop::DistrictId DistrictId;
	Ref<SceneObject> Locker; // the proxy

	void Prepare(Container& services) override
	{
		_lockers = &services.Resolve<IDistrictLockersStorage>();
		Locker->SetActive(false);
	}

	void Rebind(TimelinePlayer& timeline) override
	{
		// The cast gives null both when no locker is found and when it isn't a Component. The
		// timeline then stays bound to the proxy.
		if (auto* locker = dynamic_cast<Component*>(_lockers->Find(DistrictId)))
			CutsceneRebindUtility::Rebind(timeline, GetObjectAnimator(*Locker), GetObjectAnimator(locker->Object()));
	}

	void Complete() override { Locker->SetActive(true); }

	DESCRIBED(DistrictLockerRebinder)

private:
	const IDistrictLockersStorage* _lockers = nullptr;
};

// Turns the music down, and insists on that while others change the mix at the beginning.
class MusicRebinder final : public ICutsceneRebinder
{
public:
	void Prepare(Container& services) override { _music = &services.Resolve<IMusicManager>(); }
	void Rebind(TimelinePlayer&) override { _flows.Start(Insist()); }

	void Complete() override
	{
		// Stopped first, since in a cutscene shorter than two seconds the flow would otherwise set
		// the Cutscene snapshot again on the next frame.
		_flows.Stop();
		_music->SetMixerSnapshot(MixerSnapshotType::Default);
	}

	DESCRIBED(MusicRebinder)

private:
	Flow<> Insist()
	{
		constexpr float MaxTimeDelay = 2; // seconds
		// Time is counted in frames: at 0.02 seconds each, the snapshot is set about 100 times.
		// After that, a snapshot set by others stands.
		for (float elapsed = 0; elapsed < MaxTimeDelay; elapsed += FrameTime())
		{
			_music->SetMixerSnapshot(MixerSnapshotType::Cutscene);
			co_await NextFrame();
		}
	}

	IMusicManager* _music = nullptr;
	Flows _flows;
};

// Something looks different on one kind of phone.
template<class Config>
const Config* FindForThisPlatform(const List<Config>& configs)
{
	// The first config for the platform wins, and later ones for the same platform are ignored.
	// The result points into the list, so it holds only while the list is unchanged; null means
	// that there is no such config.
	const auto found = std::ranges::find(configs, IDevice::Current().Facts().Platform, &Config::Platform);
	return found == configs.end() ? nullptr : &*found;
}

struct PlatformDependantAnimatorConfig
{
	// The namespace is written out because the field bears the name of its type.
	rooftop::Platform Platform = Platform::Android;
	std::shared_ptr<const SceneObject> ObjectToReplace;

	DESCRIBED(PlatformDependantAnimatorConfig)
};

// Plays a platform's own copy of an object instead of the proxy. The copy is made in Prepare, so
// it stands ready when the timeline is rebound, and _replacement carries it over to Rebind.
class PlatformDependantAnimatorRebinder final : public ICutsceneRebinder
{
public:
	Ref<Animator> CutsceneAnimator;
	List<PlatformDependantAnimatorConfig> Configs = Empty;

	void Prepare(Container& services) override
	{
		const auto* config = FindForThisPlatform(Configs);
		// Here the proxy stays visible and plays itself, since _replacement remains empty and
		// Rebind does nothing.
		if (!config)
			return;
		SceneObject& proxy = CutsceneAnimator->Object();
		SceneObject& copy = Scenes::Current().Instantiate(*config->ObjectToReplace,
			{.Parent = proxy.Parent(), .Services = &services});
		proxy.SetActive(false);
		// Both have the same parent, so the same local scale gives the same size.
		copy.SetLocalScale(proxy.LocalScale());
		copy.Place(proxy.Position(), proxy.Rotation());
		copy.SetActive(true);
		_replacement = GetObjectAnimator(copy);
	}

	void Rebind(TimelinePlayer& timeline) override
	{
		if (_replacement)
			CutsceneRebindUtility::Rebind(timeline, *CutsceneAnimator, *_replacement);
	}

	DESCRIBED(PlatformDependantAnimatorRebinder)

private:
	Ref<Animator> _replacement;
};

struct PlatformDependantMaterialConfig
{
	rooftop::Platform Platform = Platform::Android;
	std::shared_ptr<const Material> MaterialToReplace;

	DESCRIBED(PlatformDependantMaterialConfig)
};

// Does its work in Prepare, as the renderer itself stays the same and no track needs another
// target.
class PlatformDependantMaterialRebinder final : public ICutsceneRebinder
{
public:
	Ref<rooftop::Renderer> Renderer;
	List<PlatformDependantMaterialConfig> Configs = Empty;

	void Prepare(Container&) override
	{
		// One material replaces the whole list, however many the renderer had. Without a config it
		// keeps its own.
		if (const auto* config = FindForThisPlatform(Configs))
			Renderer->Materials = {config->MaterialToReplace};
	}

	DESCRIBED(PlatformDependantMaterialRebinder)
};

} // namespace

DESCRIBE_DERIVED(CameraRebinder, ICutsceneRebinder, CameraTransform, CameraAnimator)
DESCRIBE_DERIVED(ResetCutsceneCamera, ICutsceneRebinder, TargetCamera, TargetVirtualCamera)
DESCRIBE_DERIVED(VirtualCameraLookAtCarRebinder, ICutsceneRebinder, TargetVirtualCamera, CarProvider)
DESCRIBE_DERIVED(CarRebinder, ICutsceneRebinder, Root, CarProvider)
DESCRIBE_DERIVED(DistrictLockerRebinder, ICutsceneRebinder, DistrictId, Locker)
DESCRIBE_DERIVED(MusicRebinder, ICutsceneRebinder)
DESCRIBE(PlatformDependantAnimatorConfig, Platform, ObjectToReplace)
DESCRIBE_DERIVED(PlatformDependantAnimatorRebinder, ICutsceneRebinder, CutsceneAnimator, Configs)
DESCRIBE(PlatformDependantMaterialConfig, Platform, MaterialToReplace)
DESCRIBE_DERIVED(PlatformDependantMaterialRebinder, ICutsceneRebinder, Renderer, Configs)

} // namespace rooftop
