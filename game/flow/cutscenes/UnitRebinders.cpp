#include "base/container/Container.h"
#include "engine/animation/Animator.h"
#include "engine/cameras/VirtualCamera.h"
#include "engine/flow/Flows.h"
#include "engine/flow/Waits.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "engine/timeline/PositionLink.h"
#include "game/enemies/IEnemyController.h"
#include "game/flow/cutscenes/CutsceneRebindUtility.h"
#include "game/flow/cutscenes/CutsceneWalk.h"
#include "game/flow/cutscenes/UnitCutsceneRebinder.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitMovement.h"
#include "game/movement/MovementStats.h"
#include "game/units/IUnit.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitChanges.h"
#include "game/units/UnitSkin.h"
#include "studio/maths/Vector2Utility.h"

// What else a cutscene does with those who live in the city.
namespace rooftop {

namespace {

// The unit isn't there while the cutscene plays.
class UnitDisableRebinder final : public UnitCutsceneRebinder
{
public:
	Ref<SceneObject> TargetPosition; // where he stands afterwards; by default where he was

	void Rebind(TimelinePlayer&) override
	{
		IUnit* unit = Unit();
		if (!unit)
			return;
		_unit = *unit;
		_changes.Apply(*unit, UnitAttribute::CinematicPlaying);
		unit->Body().Transform().SetActive(false);
	}

	void Complete() override
	{
		IUnit* unit = _unit.Get();
		if (unit && TargetPosition)
		{
			unit->Body().MoveAnimatorToBody();
			unit->Body().Transform().Place(TargetPosition->Position(), TargetPosition->Rotation());
		}
		_changes.TakeBack();
		if (unit)
			unit->Body().Transform().SetActive(true);
	}

	DESCRIBED(UnitDisableRebinder)

private:
	Ref<IUnit> _unit;
	UnitChanges _changes;
};

// The unit goes wherever something in the cutscene goes.
class FollowUnitToTransform final : public UnitCutsceneRebinder
{
public:
	Ref<SceneObject> TargetTransform;

	void Rebind(TimelinePlayer&) override
	{
		IUnit* unit = Unit();
		if (!unit)
			return;
		_flows.Start(Follow(unit->Body().Transform()));
		_walk.Start(*unit);
	}

	void Complete() override
	{
		_flows.Stop();
		_walk.Stop();
	}

	DESCRIBED(FollowUnitToTransform)

private:
	Flow<> Follow(Ref<SceneObject> body)
	{
		while (body && TargetTransform && TargetTransform->IsActiveInHierarchy())
		{
			body->Place(TargetTransform->Position(), TargetTransform->Rotation());
			co_await NextFrame();
		}
	}

	Flows _flows;
	CutsceneWalk _walk;
};

// One of the unit's bones takes the place of a proxy.
class UnitBoneRebinder : public UnitCutsceneRebinder
{
public:
	std::string TargetBone; // its path in his skin
	Ref<SceneObject> SourceBone;

	void Rebind(TimelinePlayer& timeline) final
	{
		const IUnit* unit = Unit();
		if (SceneObject* bone = unit ? unit->Skin().GetBone(TargetBone) : nullptr)
			Replace(timeline, *bone);
	}

	DESCRIBED(UnitBoneRebinder)

protected:
	virtual void Replace(TimelinePlayer& timeline, SceneObject& bone) const = 0;
};

class UnitBoneGameObjectRebinder final : public UnitBoneRebinder
{
	void Replace(TimelinePlayer& timeline, SceneObject& bone) const override
	{
		CutsceneRebindUtility::Rebind(timeline, *SourceBone, bone);
	}

	DESCRIBED(UnitBoneGameObjectRebinder)
};

class UnitBoneAnimatorRebinder final : public UnitBoneRebinder
{
	void Replace(TimelinePlayer& timeline, SceneObject& bone) const override
	{
		using CutsceneRebindUtility::GetObjectAnimator;
		CutsceneRebindUtility::Rebind(timeline, GetObjectAnimator(*SourceBone), GetObjectAnimator(bone));
	}

	DESCRIBED(UnitBoneAnimatorRebinder)
};

// Things of the cutscene are placed beside one of the unit's bones.
class PositionLinkRebinder final : public UnitCutsceneRebinder
{
public:
	Ref<PositionLink> TargetPositionLink;
	HumanBone PositionLinkBone{};
	std::string TargetBonePath; // or any bone of his skin

	void Rebind(TimelinePlayer&) override
	{
		if (const IUnit* unit = Unit())
			TargetPositionLink->Anchor = TargetBonePath.empty() ? unit->Skin().GetBone(PositionLinkBone)
																: unit->Skin().GetBone(TargetBonePath);
	}

	DESCRIBED(PositionLinkRebinder)
};

// The unit carries something as long as the cutscene plays.
class GameObjectRebinder final : public UnitCutsceneRebinder
{
public:
	Ref<SceneObject> Thing;
	Vector3 Position; // as the bone sees it
	Vector3 Rotation; // degrees
	HumanBone TargetBone{};

	void Rebind(TimelinePlayer&) override
	{
		const IUnit* unit = Unit();
		SceneObject* bone = unit ? unit->Skin().GetBone(TargetBone) : nullptr;
		if (!bone)
			return;
		Thing->SetParent(bone);
		Thing->SetLocal({Position, Quaternion::FromEuler(Rotation), Thing->LocalScale()});
	}

	void Complete() override
	{
		if (Thing)
			Thing->Destroy();
	}

	DESCRIBED(GameObjectRebinder)
};

class VirtualCameraLookAtRebinder final : public UnitCutsceneRebinder
{
public:
	Ref<VirtualCamera> TargetVirtualCamera;
	HumanBone CameraLookAtBone{};
	bool CameraFollowRoot = false; // if true, the camera also moves with the unit, and its offset is as he looks now

	void Rebind(TimelinePlayer&) override
	{
		const IUnit* unit = Unit();
		if (!unit)
			return;
		TargetVirtualCamera->LookAt = unit->Skin().GetBone(CameraLookAtBone);
		if (!CameraFollowRoot)
			return;
		TargetVirtualCamera->Follow = unit->Body().Transform();
		TargetVirtualCamera->FollowOffset = FindView(*unit, TargetVirtualCamera->FollowOffset);
	}

	DESCRIBED(VirtualCameraLookAtRebinder)

private:
	// If something stands in the way, he is seen from another side, and from behind only if need be.
	static Vector3 FindView(const IUnit& unit, const Vector3& offset)
	{
		const IUnitBody& body = unit.Body();
		const SearchFilter walls(unit.Movement().Settings().WalkableLayer, false);
		const Quaternion ahead = Quaternion::Look(Vector2Utility::SetYAxis(body.Forward(), 0));
		for (float turn : {0, -90, 90, 180})
		{
			const Vector3 turned = ahead * Quaternion::FromEuler({0, turn, 0}) * offset;
			if (!Physics::Current().CastLine(body.ColliderCenter(), body.Position() + turned, walls))
				return turned;
		}
		return ahead * offset;
	}
};

// What an enemy does first when the cutscene is over.
class SetEnemyTacticRebinder final : public UnitCutsceneRebinder
{
public:
	bool IsSpawning = false; // if true, he first walks to his place

	void Complete() override
	{
		const IUnit* unit = Unit();
		if (IEnemyController* mind = unit ? unit->EnemyController() : nullptr)
			mind->SetHasSpawningPoint(IsSpawning);
	}

	DESCRIBED(SetEnemyTacticRebinder)
};

} // namespace

DESCRIBE_DERIVED(UnitDisableRebinder, UnitCutsceneRebinder, TargetPosition)
DESCRIBE_DERIVED(FollowUnitToTransform, UnitCutsceneRebinder, TargetTransform)
DESCRIBE_DERIVED(UnitBoneRebinder, UnitCutsceneRebinder, TargetBone, SourceBone)
DESCRIBE_DERIVED(UnitBoneGameObjectRebinder, UnitBoneRebinder)
DESCRIBE_DERIVED(UnitBoneAnimatorRebinder, UnitBoneRebinder)
DESCRIBE_DERIVED(PositionLinkRebinder, UnitCutsceneRebinder, TargetPositionLink, PositionLinkBone, TargetBonePath)
DESCRIBE_DERIVED(GameObjectRebinder, UnitCutsceneRebinder, Thing, Position, Rotation, TargetBone)
DESCRIBE_DERIVED(VirtualCameraLookAtRebinder, UnitCutsceneRebinder, TargetVirtualCamera, CameraLookAtBone, CameraFollowRoot)
DESCRIBE_DERIVED(SetEnemyTacticRebinder, UnitCutsceneRebinder, IsSpawning)

} // namespace rooftop
