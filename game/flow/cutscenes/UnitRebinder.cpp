/*
 * Brings a unit of the game into a cutscene and gives it back afterwards. Rebind places the unit
 * at the proxy and then either binds it to the timeline or, with BindOnlyFinalPosition, hides it
 * and takes its equipment off. Complete reverses this for the same unit, takes back the changes
 * gathered in _changes, and only then returns to the former hero if Rebind switched to another.
 */
#include "base/container/Container.h"
#include "base/ids/CharacterId.h"
#include "base/ids/EquipmentId.h"
#include "engine/animation/Animator.h"
#include "engine/scene/SceneObject.h"
#include "game/camera/UnitTransformFollower.h"
#include "game/combat/IUnitEquipment.h"
#include "game/flow/cutscenes/CutsceneRebindUtility.h"
#include "game/flow/cutscenes/CutsceneWalk.h"
#include "game/flow/cutscenes/UnitCutsceneRebinder.h"
#include "game/movement/IUnitBody.h"
#include "game/units/AnimatorTriggerInfo.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAnimator.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitChanges.h"
#include "game/units/UnitSkin.h"
#include "metagame/rules/heroes/IHeroesSquadService.h"

namespace rooftop {

namespace {

// The pair through which UnitChanges reads and writes an animator's culling mode.
struct AnimatorCulling
{
	AnimatorCullingMode Get(const Animator& animator) const { return animator.CullingMode; }
	void Set(Animator& animator, AnimatorCullingMode mode) const { animator.CullingMode = mode; }
};

// A unit plays itself. Or else it is hidden while a proxy plays it, and then stands where that one ended.
class UnitRebinder final : public UnitCutsceneRebinder
{
public:
	bool BindOnlyFinalPosition = false;
	Ref<SceneObject> Root;             // of the proxy
	Ref<Animator> Skin;                // of the proxy
	AnimatorTriggerInfo FinalAnimation; // played besides, and again in the end
	rooftop::CharacterId CharacterId;  // the hero whom the player plays meanwhile, if it matters

	void Prepare(Container& services) override
	{
		UnitCutsceneRebinder::Prepare(services);
		_squad = &services.Resolve<IHeroesSquadService>();
		_follower = &services.Resolve<UnitTransformFollower>();
		// The proxy is seen only if it plays in the unit's stead.
		Root->SetActive(BindOnlyFinalPosition);
	}

	void Rebind(TimelinePlayer& timeline) override
	{
		// This comes first, since another hero is another unit.
		if (!BindOnlyFinalPosition && IsPlayer() && !CharacterId.IsMissingOrEmpty())
			_isHeroSwitched = _squad->TrySelectMember(CharacterId) == SelectSquadHeroResponse::Success;
		IUnit* unit = Unit();
		if (!unit)
			throw InvalidOperationException("Unit for cutscene rebinding not found!");
		// Remembered for Complete, which must give back this very unit even if the provider names
		// another one by then.
		_unit = *unit;
		unit->Body().Transform().Place(Root->Position(), Root->Rotation());
		_changes.Apply(*unit, UnitAttribute::CinematicPlaying);
		_changes.DisableRootMotion(*unit);
		PlayFinalAnimation(*unit);
		if (BindOnlyFinalPosition)
			Hide(*unit);
		else
			Bind(*unit, timeline);
	}

	void Complete() override
	{
		// The walk ends before the unit is moved out of the cutscene, so that it doesn't react to
		// that move.
		_walk.Stop();
		if (IUnit* unit = _unit.Get())
			GiveBack(*unit);
		_changes.TakeBack();
		// The exchange clears the flag, so that a second Complete wouldn't switch heroes once
		// more.
		if (std::exchange(_isHeroSwitched, false))
			_squad->TrySelectMember(_squad->PreviousCharacterId());
		// Asked anew, since after switching back the player is another unit than the one in _unit.
		if (IUnit* unit = Unit())
			PlayFinalAnimation(*unit);
		_follower->Reset();
		Root->SetActive(false);
	}

	DESCRIBED(UnitRebinder)

private:
	bool IsPlayer() const { return dynamic_cast<const CutscenePlayerUnitProvider*>(UnitProvider.Get()); }

	void PlayFinalAnimation(IUnit& unit) const
	{
		if (!FinalAnimation.ParameterName.empty())
			unit.Animator().SetTrigger(FinalAnimation);
	}

	// The unit becomes a part of the cutscene, since curves tell places within that.
	void Bind(IUnit& unit, TimelinePlayer& timeline)
	{
		using namespace CutsceneRebindUtility;
		SceneObject& body = unit.Body().Transform();
		// Kept before SetParent changes it, as GiveBack hangs the body there again.
		_parent = body.Parent();
		body.SetParent(Root->Parent());
		CutsceneRebindUtility::Rebind(timeline, *Root, body);
		CutsceneRebindUtility::Rebind(timeline, GetObjectAnimator(*Root), GetObjectAnimator(body));
		_walk.Start(unit);
		SceneObject* skin = unit.Skin().Transform();
		// Without a skin on both sides only the body is bound, and the culling mode stays as it
		// was.
		if (!skin || !Skin)
			return;
		skin->SetLocalPosition(Skin->Object().LocalPosition());
		Animator& animator = GetObjectAnimator(*skin);
		CutsceneRebindUtility::Rebind(timeline, *Skin, animator);
		_changes.Set(AnimatorCulling(), animator, AnimatorCullingMode::AlwaysAnimate);
	}

	void Hide(IUnit& unit)
	{
		unit.SetActive(false);
		_changes.Apply(unit, UnitAttribute::Invisible);
		// A copy of the list is kept: the loop can remove things from the unit without disturbing
		// it, and GiveBack equips them again in the same order.
		_equipment = unit.Equipment().GetEquipment();
		for (const EquipmentId& thing : _equipment)
			unit.Equipment().Remove(thing);
	}

	void GiveBack(IUnit& unit)
	{
		if (!BindOnlyFinalPosition)
		{
			unit.Body().Transform().SetParent(_parent.Get());
			return unit.Body().MoveToAnimator();
		}
		unit.SetActive(true);
		// The proxy's skin may have moved away from its root during the cutscene, so its place
		// counts as the end if there is one.
		const SceneObject& end = Skin ? Skin->Object() : *Root;
		unit.Body().Transform().Place(end.Position(), end.Rotation());
		// Emptied while it is read, so that nothing is equipped twice.
		for (const EquipmentId& thing : std::exchange(_equipment, {}))
			unit.Equipment().Equip(thing);
	}

	IHeroesSquadService* _squad = nullptr;
	UnitTransformFollower* _follower = nullptr;
	Ref<IUnit> _unit;
	Ref<SceneObject> _parent;
	CutsceneWalk _walk;
	bool _isHeroSwitched = false;
	std::vector<EquipmentId> _equipment;
	UnitChanges _changes;
};

} // namespace

DESCRIBE_DERIVED(UnitCutsceneRebinder, ICutsceneRebinder, UnitProvider)
DESCRIBE_DERIVED(UnitRebinder, UnitCutsceneRebinder, BindOnlyFinalPosition, Root, Skin, FinalAnimation, CharacterId)

} // namespace rooftop
