/*
 * Two steps of a talk that decide which camera has the picture. One switches to the static camera
 * and places it by the hero and whoever he talks to, the other switches back to the game camera.
 * The first doesn't switch back by itself, so a talk that uses it needs the second later.
 * Construct has to run before Invoke, since both reach the cameras through a stored pointer.
 */
#include "base/container/Container.h"
#include "engine/flow/Waits.h"
#include "engine/scene/SceneObject.h"
#include "game/camera/CameraType.h"
#include "game/camera/ICameraManager.h"
#include "game/camera/IThirdPersonCamera.h"
#include "game/interactions/IInteractionAction.h"
#include "game/interactions/talks/PlayerOf.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"

namespace rooftop {

// Shows the two who talk from the side, until somebody switches the camera again.
struct SetCameraToDialogueAction final : IInteractionAction
{
	Ref<SceneObject> InteractableObjectAnchor;
	Vector3 CameraOffset = {3, 3, 0}; // from the middle between the two; z leads from the hero to the other
	Vector3 LookAtOffset = {0, 1, 0};
	float RotationOffset = 10;        // degrees

	void Construct(ICameraManager& cameras, IPlayerProvider& players)
	{
		_cameras = &cameras;
		_players = &players;
	}
	// The unit takes the place of an anchor set earlier.
	void InitializeUnit(Ref<IUnit> unit) override { InteractableObjectAnchor = unit->Body().Transform(); }

	Flow<> Invoke(CancellationToken cancellation) override
	{
		// Both positions are read before the wait below, so a step taken during it doesn't move
		// the shot.
		const Vector3 other = InteractableObjectAnchor->Position(), hero = PlayerOf(*_players).Body().Position();
		const Vector3 middle = (other + hero) / 2;
		// The height difference is dropped to keep the frame level. With the hero at (0,0,0), the
		// other at (0,0,4) and no RotationOffset, the camera stands at (3,3,2) and looks at
		// (0,1,2).
		const Quaternion frame = Quaternion::Look({other.x - hero.x, 0, other.z - hero.z})
			* Quaternion::FromAxis(Vector3::Up, RotationOffset);
		const Vector3 place = middle + frame * CameraOffset;
		const Vector3 target = middle + frame * LookAtOffset;
		_cameras->SetCamera(CameraType::Static);
		co_await Delay(0.1f, cancellation);
		// Asked for only after the switch and the wait; if there is no static camera, the talk
		// goes on without the shot.
		if (const IThirdPersonCamera* camera = _cameras->GetCamera(CameraType::Static))
			camera->Transform().Place(place, Quaternion::Look(target - place));
	}

	DESCRIBED(SetCameraToDialogueAction)

private:
	ICameraManager* _cameras = nullptr;
	IPlayerProvider* _players = nullptr;
};
DESCRIBE_DERIVED(SetCameraToDialogueAction, IInteractionAction, InteractableObjectAnchor, CameraOffset, LookAtOffset,
	RotationOffset)

struct ResetCameraAction final : IInteractionAction
{
	void Construct(ICameraManager& cameras) { _cameras = &cameras; }

	Flow<> Invoke(CancellationToken cancellation) override
	{
		_cameras->SetCamera(CameraType::Game);
		co_await NextUpdate(cancellation);
	}

	// If something else took the picture meanwhile, such as a cutscene, it keeps it.
	void GiveBack() override
	{
		if (const IThirdPersonCamera* talk = _cameras->GetCamera(CameraType::Static); talk && talk->IsActive())
			_cameras->SetCamera(CameraType::Game);
	}

	DESCRIBED(ResetCameraAction)

private:
	ICameraManager* _cameras = nullptr;
};
DESCRIBE_DERIVED(ResetCameraAction, IInteractionAction)

} // namespace rooftop
