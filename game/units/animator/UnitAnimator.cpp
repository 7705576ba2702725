/*
 * Carries out what the events in animation clips ask of a unit's skin: hits, sounds, effects,
 * webs, attributes and a change of layer. Methods() ties the names that clips use to the methods
 * here, and the moments of a blow are passed on as animator events. Webs without a lifetime wait
 * in a queue that WebShoot fills and WebHide empties, while the layer of skills is held by a flow
 * that ends with its clip or is stopped. Construct has to come before the first web or step, since
 * both pointers are null until then.
 */
#include "game/units/animator/UnitAnimator.h"

#include "base/container/Container.h"
#include "engine/animation/Animator.h"
#include "engine/flow/Waits.h"
#include "engine/scene/SceneObject.h"
#include "game/audio/GlobalAudioPlayer.h"
#include "game/audio/SoundKey.h"
#include "game/camera/GameEffectPreset.h"
#include "game/camera/ICameraManager.h"
#include "game/city/SpawnerConstants.h"
#include "game/core/GameTime.h"
#include "game/skills/IWebSpawner.h"
#include "game/skills/WebSpawnConfig.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitAttributesState.h"
#include "game/units/IUnitState.h"
#include "game/units/UnitAnimatorUtility.h"
#include "game/units/UnitAttribute.h"
#include "game/units/UnitChanges.h"
#include "game/units/UnitLayers.h"
#include "metagame/config/settings/ISoundsConfiguration.h"
#include "studio/effects/EffectPreset.h"
#include "studio/phone/HapticPlayback.h"

namespace rooftop {

DESCRIBE_DERIVED(UnitAnimator, AbstractUnitAnimator)

namespace {

void LetGo(const Ref<IWebRenderer>& web)
{
	// An empty reference is passed over, so callers needn't check theirs.
	if (web)
		web->Despawn(true, false);
}

// Lets go of the web after this time, even if the skin is gone by then.
Flow<> LetGoAfter(Ref<IWebRenderer> web, float lifetime)
{
	// The flow has its own copy of the reference and uses nothing of the skin, which is why it can
	// outlast it.
	co_await Seconds(lifetime);
	LetGo(web);
}

} // namespace

void UnitAnimator::Construct(IWebSpawner& webs, const ISoundsConfiguration& sounds)
{
	_webs = &webs;
	_sounds = &sounds;
}

std::span<const ClipMethod> UnitAnimator::Methods()
{
	// "Check4HitStop" is a second name for Check4HitEnd, so clips may use either. A new method
	// needs a line here before clips can call it.
	static constexpr ClipMethod methods[] = {
		ClipMethodOf<&UnitAnimator::Check4Hit>("Check4Hit"),
		ClipMethodOf<&UnitAnimator::Check4HitStart>("Check4HitStart"),
		ClipMethodOf<&UnitAnimator::Check4HitEnd>("Check4HitEnd"),
		ClipMethodOf<&UnitAnimator::Check4HitEnd>("Check4HitStop"),
		ClipMethodOf<&IUnitAnimator::AnimatorEvent>("AnimatorEvent"),
		ClipMethodOf<&UnitAnimator::PlaySFX>("PlaySFX"),
		ClipMethodOf<&UnitAnimator::PlayEffect>("PlayEffect"),
		ClipMethodOf<&UnitAnimator::ShowDefendEffect>("ShowDefendEffect"),
		ClipMethodOf<&UnitAnimator::PlayGameEffect>("PlayGameEffect"),
		ClipMethodOf<&UnitAnimator::WebShoot>("WebShoot"),
		ClipMethodOf<&UnitAnimator::WebHide>("WebHide"),
		ClipMethodOf<&UnitAnimator::WebHideAll>("WebHideAll"),
		ClipMethodOf<&UnitAnimator::ApplyUnitAttribute>("ApplyUnitAttribute"),
		ClipMethodOf<&UnitAnimator::RemoveUnitAttribute>("RemoveUnitAttribute"),
		ClipMethodOf<&UnitAnimator::EnableSkillLayer>("EnableSkillLayer"),
		ClipMethodOf<&UnitAnimator::ResetLayer>("ResetLayer"),
	};
	return methods;
}

void UnitAnimator::Check4Hit() { AnimatorEvent(AnimatorEventsConfig::CheckForHit); }
void UnitAnimator::Check4HitStart() { AnimatorEvent(AnimatorEventsConfig::CheckForHitStart); }
void UnitAnimator::Check4HitEnd() { AnimatorEvent(AnimatorEventsConfig::CheckForHitEnd); }

void UnitAnimator::PlaySFX(std::string_view sound)
{
	if (sound == "step")
	{
		// With a minimum of 0.3, a step at 10.0 moves the limit to 10.3. A step at 10.2 is then
		// dropped without moving the limit, so steady steps can't silence each other for good.
		const double now = GameTime();
		if (now < _nextStepSound)
			return;
		_nextStepSound = now + _sounds->MinTimeToPlayNextStepSound();
		// Without a wearer, for other teams and during cinematics the sound stays "step". The time
		// limit above counts for those too.
		const IUnit* unit = Wearer();
		if (unit && unit->Team() == UnitType::Player
			&& !unit->State().Attributes().Has(UnitAttribute::CinematicPlaying))
			sound = "playerStep";
	}
	GlobalAudioPlayer::PlaySFXAtPosition(SoundKey(sound), Object().Position() + Vector3::Up);
}

void UnitAnimator::PlayEffect(const std::shared_ptr<const EffectPreset>& preset) { CreateAndPlayEffect(*preset); }

void UnitAnimator::ShowDefendEffect()
{
	ShowEffect(PoolableElementId(SpawnerConstants::DefendEffect), BodyPosition());
}

void UnitAnimator::PlayGameEffect(const std::shared_ptr<const GameEffectPreset>& preset)
{
	// The three switches are independent, so one preset can zoom, slow down and shake at once. The
	// haptic effect is played whatever they say.
	if (preset->Zoom)
		_cameras->Zoom(preset->ZoomConfig);
	if (preset->SlowMotion)
		_cameras->SlowDown(preset->SlowMotionConfig);
	if (preset->Shake)
		_cameras->Shake(preset->ShakeIntence);
	HapticPlayback::Play(preset->HapticEffectPreset, 1);
}

void UnitAnimator::WebShoot(const std::shared_ptr<const WebSpawnConfig>& config)
{
	SceneObject* hand = GetBone(config->From);
	// No web is asked for if the bone is missing, so none is left over without a hand to start
	// from.
	Ref<IWebRenderer> web = hand ? _webs->Spawn() : Ref<IWebRenderer>();
	if (!web)
		return;
	// A web goes either to the timer or to the queue, so WebHide can't take one that has a
	// lifetime. A lifetime of 0 or less means that the web stays until it is hidden.
	if (config->Lifetime > 0)
		Forget(LetGoAfter(web, config->Lifetime));
	else
		_spawnedWebs.push_back(web);
	web->Shoot(*hand, config->To);
}

void UnitAnimator::WebHide()
{
	if (_spawnedWebs.empty())
		return;
	LetGo(_spawnedWebs.front());
	_spawnedWebs.pop_front();
}

void UnitAnimator::WebHideAll()
{
	while (!_spawnedWebs.empty())
		WebHide();
}

void UnitAnimator::ApplyUnitAttribute(std::string_view attribute)
{
	if (const IUnit* unit = Wearer())
		unit->State().Attributes().TryApply(UnitAttribute(attribute));
}

void UnitAnimator::RemoveUnitAttribute(std::string_view attribute)
{
	if (const IUnit* unit = Wearer())
		unit->State().Attributes().TryRemove(UnitAttribute(attribute));
}

void UnitAnimator::EnableSkillLayer()
{
	// A flow from an earlier call ends first, so that two of them never hold the layer at once.
	_skillLayer.Stop();
	if (IUnit* unit = Wearer())
		_skillLayer.Start(UseSkillLayer(*unit));
}

Flow<> UnitAnimator::UseSkillLayer(IUnit& unit)
{
	// This object is local to the flow, so it goes away both when the flow runs out and when it is
	// stopped. The change of layer hangs on it.
	UnitChanges changes;
	changes.UseLayer(unit, LayerName::Skill);
	// The clip is only compared by its address. The flow ends as soon as the animator has another
	// clip or none, but the same clip started again looks like no change.
	const AnimationClip* clip = _animator->State().Clip;
	const auto isOver = [this, clip] { return _animator->State().Clip != clip; };
	co_await Until(isOver);
}

void UnitAnimator::ResetLayer()
{
	// The flow gives up its own change before the layer is restored.
	_skillLayer.Stop();
	if (const IUnit* unit = Wearer())
		RestoreLayer(*unit);
}

} // namespace rooftop
