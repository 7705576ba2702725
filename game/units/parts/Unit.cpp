/*
 * Ties the parts of one unit together and decides what it may do. Construct comes first: it stores
 * the services, finds the parts on the scene object and subscribes to changes of attributes.
 * Initialize then applies a preset, and SetSkin gives the unit its looks and an animator. From
 * then on each change of attributes runs FollowAttributes, which renews the stored permissions to
 * move and to use skills. Enabling and disabling the unit connects and disconnects the animator
 * and shows or hides the shadow.
 */
#include "game/units/parts/Unit.h"

#include "base/ClassName.h"
#include "base/container/Container.h"
#include "base/random/RandomUtility.h"
#include "base/text/Format.h"
#include "engine/scene/SceneObject.h"
#include "game/camera/IHeroSenseDetector.h"
#include "game/combat/ICombatManager.h"
#include "game/combat/IUnitEquipment.h"
#include "game/combat/IUnitReactionManager.h"
#include "game/combat/IWeaponsManager.h"
#include "game/enemies/IEnemyController.h"
#include "game/movement/IObstaclesDetector.h"
#include "game/movement/IUnitBody.h"
#include "game/movement/IUnitInput.h"
#include "game/movement/IUnitMovement.h"
#include "game/skills/IActiveSkill.h"
#include "game/skills/IActiveSkillsManager.h"
#include "game/skills/ISkillTaskManager.h"
#include "game/units/DebugInfo.h"
#include "game/units/IHealthSystem.h"
#include "game/units/ISoundSystem.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitFactory.h"
#include "game/units/IUnitState.h"
#include "game/units/IUnitStats.h"
#include "game/units/SimpleBlobShadow.h"
#include "game/units/UnitPreset.h"
#include "game/units/UnitSettings.h"

namespace rooftop {

DESCRIBE_DERIVED(Unit, Component, UnitType, BlobShadow)

void Unit::Construct(SignalBus& events, const UnitSettings& settings, IUnitState& state, IUnitAnimatorFactory& skins)
{
	_events = &events;
	_settings = &settings;
	_state = &state;
	_skins = &skins;

	// A part that the object lacks leaves a null pointer, which is why the code below tests parts
	// such as `_combat`, `_weapons` and `_body` before it uses them.
	_stats = Object().Find<IUnitStats>();
	_health = Object().Find<IHealthSystem>();
	_body = Object().Find<IUnitBody>();
	_movement = Object().Find<IUnitMovement>();
	_detector = Object().Find<IObstaclesDetector>();
	_input = Object().Find<IUnitInput>();
	_combat = Object().Find<ICombatManager>();
	_weapons = Object().Find<IWeaponsManager>();
	_equipment = Object().Find<IUnitEquipment>();
	_sounds = Object().Find<ISoundSystem>();
	_enemyController = Object().Find<IEnemyController>();
	_heroSense = Object().FindInChildren<IHeroSenseDetector>();

	// Comes last because FollowAttributes needs the settings and the state stored above.
	_attributesChanged = _state->Attributes().OnAttributesChanged().Subscribe([this] { FollowAttributes(); });
}

void Unit::ThrowMissing(const TypeKey& part) const
{
	throw InvalidOperationException(Format("{0} has no {1}.", Object().Path(), part.Name()));
}

// --- What the unit may do

bool Unit::CanFight() const { return _combat && _combat->IsBuilt(); }

bool Unit::CanUseSkill() const
{
	// A running reaction blocks skills. For a unit that can't fight, the attributes alone decide.
	return _canRunSkill && !(CanFight() && _combat->ReactionManager().HasActive());
}

void Unit::SetActive(bool isActive)
{
	// Kept even if the unit can't fight and nothing else is done.
	_isActive = isActive;
	if (!CanFight())
		return;
	if (isActive)
	{
		_combat->SkillTaskManager().Initialize();
		// Renews the permissions at once instead of waiting for the next change of attributes.
		FollowAttributes();
	}
	else
		_combat->InterruptAll();
}

void Unit::FollowAttributes()
{
	// A condition that isn't set allows it. The result is stored, so a condition that depends on
	// something besides attributes is only judged again at the next call.
	_canMove = !_settings->CanMove || _settings->CanMove->IsPassed(*this);
	_canRunSkill = !_settings->CanRunSkill || _settings->CanRunSkill->IsPassed(*this);
	if (UnitType != rooftop::UnitType::Player)
		return;

	const bool isInAir = _state->Attributes().HasAny(UnitAttribute::AirAttributes);
	// Stores the new value and compares it with the old one, so only taking off and landing go on
	// from here. On landing false meets a stored true, and TakeBack runs.
	if (isInAir == std::exchange(_isInAir, isInAir))
		return;
	if (isInAir)
		_changesInAir.PassThroughDecor();
	else
		_changesInAir.TakeBack();
}

// --- Birth and end

void Unit::Initialize(const UnitPreset& preset)
{
	// The sizes in the preset are differences from one: 0.1 gives a scale of 1.1, and zero leaves
	// the size as it is.
	Object().SetLocalScale(Vector3::One + preset.SkinSize);
	if (BlobShadow)
		BlobShadow->Object().SetLocalScale(Vector3::One + preset.ShadowSize);
	if (_movement)
		_movement->SetSettings(preset.Movement);
	if (_combat)
		_combat->Initialize();
	if (_weapons)
		for (const std::shared_ptr<const WeaponPreset>& weapon : preset.Weapons)
			_weapons->EquipWeapon(weapon);
	// The member UnitType hides the enum of the same name, hence the namespace in front.
	if (UnitType == rooftop::UnitType::Enemy)
		_state->Attributes().TryApply(UnitAttribute::IsBot);
}

void Unit::SetSkin(const rooftop::Skin& skin, CharacterSkinId characterSkinId)
{
	// Ends the subscription before the old skin goes, so that no reaction reaches an animator
	// about to be replaced.
	_reactions = {};
	if (_animator)
		Skin().Transform()->Destroy();
	_animator = _skins->CreateUnitAnimator(skin, Object(), characterSkinId);
	LetAnimatorFollowReactions();
}

// Does nothing until there is both an animator and a built combat part. SetSkin and WhenEnabled
// both call it, as a new animator needs a new subscription and WhenDisabled drops the old one.
void Unit::LetAnimatorFollowReactions()
{
	if (_animator && CanFight())
		_reactions = _combat->ReactionManager().ReactionSwitchState().Subscribe([this] { Animator().UnitReactionStateChanged(); });
}

void Unit::WhenEnabled()
{
	if (BlobShadow)
		BlobShadow->Object().SetActive(true);
	LetAnimatorFollowReactions();
}

void Unit::WhenStarted()
{
	if (CanFight())
		_combat->SkillTaskManager().Initialize();
	// The shadow no longer belongs to the unit's object after this, so showing, hiding and
	// destroying it must be done by hand in the methods around this one.
	if (BlobShadow)
		BlobShadow->Object().SetParent(nullptr);
}

void Unit::WhenDisabled()
{
	if (BlobShadow)
		BlobShadow->Object().SetActive(false);
	_reactions = {};
}

void Unit::WhenDestroyed()
{
	if (BlobShadow)
		BlobShadow->Object().Destroy();
}

// --- What others ask of the unit

IDeathHandler& Unit::DeathHandler() const { return CombatManager().DeathHandler(); }

void Unit::TakeHit(const std::shared_ptr<DamageObject>& damage) { CombatManager().TakeHit(damage); }

// Picks one at random, or gives null if the preset has none. The pointer leads into the preset's
// own list, so it must not outlive the preset.
const AnimatorTriggerInfo* Unit::TryGetWinAnimation() const
{
	const List<AnimatorTriggerInfo>& animations = Stats().Preset().WinAnimations;
	return animations.IsEmpty() ? nullptr : &RandomUtility::GetRandom(animations);
}

namespace {

std::string TextOf(const Vector3& vector)
{
	return Format("({0:0.00}, {1:0.00}, {2:0.00})", vector.x, vector.y, vector.z);
}

DebugInfoReaction InfoOf(const IUnitReaction& reaction)
{
	// The parameter is a reference to a polymorphic type, so typeid names the actual reaction and
	// not the interface.
	return {ClassName(typeid(reaction)), std::string(NameOf(reaction.Status()))};
}

} // namespace

// Takes a snapshot as text. Velocity, move tactic, skills and reactions stay empty if the unit
// lacks the part or its combat isn't built.
DebugInfo Unit::GetInfo() const
{
	DebugInfo info;
	info.BodyPosition = TextOf(Object().Position());
	info.CharacterState = {_state->IsClimbing(), _state->IsMoving(), _state->IsSitting(), _state->IsOnGround(),
		_state->IsWallRunning()};
	for (UnitAttribute attribute : _state->Attributes().Attributes())
		info.Attributes.Add(std::string(attribute.View()));
	if (_body)
		info.BodyVelocity = TextOf(_body->Velocity());
	if (_movement)
		info.CurrentMoveTactic = Text(_movement->CurrentMoveTactic());
	if (CanFight())
	{
		for (const std::shared_ptr<IActiveSkill>& skill : _combat->ActiveSkills().AllSkills())
			info.ActiveSkills.Add({std::string(skill->Key()), std::string(NameOf(skill->Status()))});
		for (const IUnitReaction* reaction : _combat->ReactionManager().ActiveReactions())
			info.ActiveReactions.Add(InfoOf(*reaction));
		for (const IUnitReaction* reaction : _combat->ReactionManager().StoredSequence())
			info.StoredReactions.Add(InfoOf(*reaction));
	}
	return info;
}

} // namespace rooftop
