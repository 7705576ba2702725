/*
 * Goes over the loaded records of eight kinds and reports where they name a clip event, effect,
 * sound, bone or variant that the rest of the content lacks. Run gathers the sound keys first,
 * then CheckAll hands the records to the overload of Check for their type. Requirements that fail
 * are added as errors to the shared ContentReader, and the checks that don't depend on them go on.
 * At the bottom, static objects hand the check and the names of clip events to the content tools.
 */
#include "base/Errors.h"
#include "base/records/ContentReader.h"
#include "base/text/Format.h"
#include "engine/animation/Animator.h"
#include "engine/assets/Asset.h"
#include "engine/assets/Assets.h"
#include "engine/assets/ContentCheck.h"
#include "engine/assets/ContentRule.h"
#include "game/audio/SoundsDatabase.h"
#include "game/camera/GameEffectPreset.h"
#include "game/combat/DamageObject.h"
#include "game/combat/WeaponPreset.h"
#include "game/skills/WebSpawnConfig.h"
#include "game/units/AnimatorEventName.h"
#include "game/units/AnimatorTriggerInfo.h"
#include "game/units/Skin.h"
#include "game/units/UnitAnimatorUtility.h"
#include "game/units/animator/AnimatorWeaponEventsListener.h"
#include "game/units/animator/UnitAnimator.h"
#include "game/units/animator/UnitAnimatorPreset.h"
#include "studio/effects/EffectPreset.h"

#include <algorithm>
#include <unordered_set>

namespace rooftop {

namespace {

// The longest frame that the game should ever have. Events must come at least so long before the game stops waiting.
constexpr float frame = 1.0f / 30;

// Checks what the whole content says of skins, bones, clips, effects and sounds against what is authored.
class AnimationsCheck
{
public:
	// The preset may be absent from the assets. _preset is then null, and the check of triggers is
	// skipped.
	AnimationsCheck(const Assets& assets, const AssetLibrary& loaded, ContentReader& reader)
		: _assets(assets), _loaded(loaded), _reader(reader), _preset(assets.Find<UnitAnimatorPreset>("UnitAnimatorPreset"))
	{
	}

	void Run()
	{
		// Must come before the clips are checked, since their PlaySFX events are looked up in
		// _sounds.
		CollectSounds();
		CheckAll<UnitAnimatorPreset>();
		CheckAll<AnimationDurationsPack>();
		CheckAll<AnimationClip>();
		CheckAll<AnimatorTriggerInfo>();
		CheckAll<DamageObject>();
		CheckAll<EffectPreset>();
		CheckAll<WeaponPreset>();
		CheckAll<Skin>();
	}

private:
	template<class T>
	void Require(bool holds, const T& place, std::string_view message)
	{
		if (!holds)
			_reader.AddError(place, message);
	}

	void CollectSounds()
	{
		// Without this database the set stays empty, so a PlaySFX event in any clip is then
		// reported.
		if (auto sounds = _assets.Find<SoundsDatabase>("Sounds"))
			for (const SoundSettings& sound : sounds->Sounds)
				_sounds.insert(sound.Key);
	}

	template<class T>
	void CheckAll()
	{
		// The type of the record picks the overload of Check, so a new kind needs its own overload
		// and a line in Run.
		for (const T* record : _loaded.AllParts<T>())
			Check(*record);
	}

	void Check(const UnitAnimatorPreset& preset)
	{
		if (!preset.Controller)
			return _reader.AddError(preset, "It needs a Controller.");
		try
		{
			// Both steps stand inside the try, so a ConfigurationException from joining the
			// controller or from building its rules becomes an error on this preset instead of
			// ending the run. Nothing else reads the rules object.
			const std::shared_ptr<const AnimatorController> controller = preset.FullController();
			AnimatorRules check(*controller);
			for (const AnimatorLayer& layer : controller->Layers)
				for (const AnimatorState& state : layer.States)
				{
					// Events are matched with listeners only for clips that a state of a
					// controller plays, including the variants of that state.
					CheckHeard(state.Clip);
					for (const auto& [_, clip] : state.Variants)
						CheckHeard(clip);
				}
		}
		catch (const ConfigurationException& error)
		{
			_reader.AddError(preset, error.what());
		}
	}

	void Check(const AnimationDurationsPack& pack)
	{
		// Compares addresses: looking up the pack's own trigger name must lead back to this very
		// record. A pack stored under another name fails, because the lookup finds nothing or a
		// different pack.
		Require(UnitAnimatorPreset::FindPack(pack.TriggerName) == &pack, pack,
			Format("The file of this trigger must be {0}.json.", pack.TriggerName));
		for (const AnimationDuration& variant : pack.Durations)
			CheckVariant(pack, variant);
	}

	void CheckHeard(const std::shared_ptr<const AnimationClip>& clip)
	{
		// A state may have no clip. An event passes if either of the two listeners has a method of
		// that name.
		if (clip)
			for (const ClipEvent& event : clip->Events)
				Require(Has(UnitAnimator::Methods(), event.Method) || Has(AnimatorWeaponEventsListener::Methods(), event.Method),
					event.Method, "Units don't hear this.");
	}

	static bool Has(std::span<const ClipMethod> methods, std::string_view name)
	{
		return std::ranges::find(methods, name, &ClipMethod::Name) != methods.end();
	}

	void CheckVariant(const AnimationDurationsPack& pack, const AnimationDuration& variant)
	{
		// Find gives one variant for an index. If two variants share the index 3, the one that
		// Find doesn't return has another address and is reported.
		Require(pack.Find(variant.Index) == &variant, variant, Format("The variant {0} stands here twice.", variant.Index));
		if (!variant.Clip)
			return _reader.AddError(variant, "It has no clip.");
		// Looping clips are exempt, since the time of their last event doesn't mark the end of a
		// wait.
		if (!variant.Clip->IsLooping && !variant.Clip->Events.IsEmpty())
		{
			// Takes the last event in the list as the latest, which relies on the list being in
			// order of time.
			const ClipEvent& last = variant.Clip->Events[variant.Clip->Events.Count() - 1];
			// With a wait of 1 s, an event at 0.95 s passes, as 0.95 + 0.033 is below 1. One at
			// 0.98 s fails, as it would need 1.013 s.
			Require(last.Time + frame <= variant.Seconds(), variant,
				Format("{0} comes too late: the game waits {1} s and needs a frame more.", last.Method, variant.Seconds()));
		}
	}

	void Check(const AnimationClip& clip)
	{
		for (const ClipEvent& event : clip.Events)
		{
			CheckArgument<EffectPreset>(event, "PlayEffect");
			CheckArgument<GameEffectPreset>(event, "PlayGameEffect");
			CheckArgument<WebSpawnConfig>(event, "WebShoot");
			// The argument is turned into a SoundKey, the same form in which CollectSounds stored
			// the keys.
			Require(event.Method != "PlaySFX" || _sounds.contains(SoundKey(event.Argument)), event.Argument,
				Format("There is no sound \"{0}\".", event.Argument));
		}
	}

	template<class T>
	void CheckArgument(const ClipEvent& event, std::string_view method)
	{
		// Events with another method pass at once, and the asset is looked up only when the method
		// matches.
		Require(event.Method != method || _assets.Find<T>(event.Argument), event.Argument,
			Format("There is no {0} \"{1}\".", RecordOf<T>::Info.Name, event.Argument));
	}

	void Check(const AnimatorTriggerInfo& trigger)
	{
		// An empty parameter name means that no trigger was set, which is allowed.
		if (!_preset || trigger.ParameterName.empty())
			return;
		const AnimationDurationsPack* pack = UnitAnimatorPreset::FindPack(trigger.ParameterName);
		// Both parts must exist: a pack for the parameter, and in it a variant with this value.
		Require(pack && pack->Find(trigger.ParameterValue), trigger, Format("Units have no {0}.", trigger.ToString()));
	}

	// Whoever strikes waits for the event of his clip.
	void Check(const DamageObject& hit)
	{
		const AnimationDurationsPack* pack = UnitAnimatorPreset::FindPack(hit.AttackTrigger.ParameterName);
		const AnimationDuration* attack = pack ? pack->Find(hit.AttackTrigger.ParameterValue) : nullptr;
		// An attack without a pack, variant or clip passes here. CheckVariant already reports the
		// variant that has no clip.
		Require(!attack || !attack->Clip || !attack->Clip->Events.IsEmpty(), hit.AttackTrigger,
			"This clip never says when it strikes.");
	}

	void Check(const EffectPreset& preset) { CheckBone(preset.NonHumanoidBone); }

	void Check(const WeaponPreset& weapon)
	{
		CheckBone(weapon.LeftHandBone);
		CheckBone(weapon.RightHandBone);
	}

	void CheckBone(const std::string& path)
	{
		const auto hasBone = [&](const Asset& asset) { return asset.Object && HasBone(*asset.Object, path); };
		// One loaded model with this bone is enough. An empty path means that no bone was named
		// and passes.
		Require(path.empty() || std::ranges::any_of(_loaded.Assets, hasBone), path, "No skin has this bone.");
	}

	static bool HasBone(const SceneObject& model, std::string_view path)
	{
		// The condition below joins two answers: without an animator the model is no skin and the
		// result is false, while a child found at the path gives true.
		const auto* animator = model.Find<AbstractUnitAnimator>();
		if (!animator || model.FindChild(path))
			return animator != nullptr;
		const SceneObject* skeleton = animator->Skeleton.get();
		if (!skeleton || !path.starts_with(skeleton->Name()))
			return false;
		// Paths into a shared skeleton begin with its name. For a skeleton "Rig", the path "Rig"
		// leaves nothing and means the skeleton itself, "Rig/Hips" leaves "/Hips" and looks for
		// "Hips", and "Rigged" leaves "ged" and fails for want of a slash.
		path.remove_prefix(skeleton->Name().size());
		return path.empty() || (path.starts_with('/') && skeleton->FindChild(path.substr(1)));
	}

	void Check(const Skin& skin)
	{
		if (!skin.Prefab)
			return _reader.Refuse(skin, "It needs a Prefab with a UnitAnimator.");
		if (!skin.Prefab->Find<IUnitAnimator>())
			return _reader.Refuse(skin.Prefab, Format("{0}.json needs a UnitAnimator.", skin.Prefab->Name()));
		// Skins with another kind of IUnitAnimator have no preset, variants or human bones to
		// check, so they end here.
		const auto* animator = skin.Prefab->Find<AbstractUnitAnimator>();
		if (!animator)
			return;
		Require(animator->Preset && skin.Prefab->Find<Animator>(), skin, "Its Prefab needs an Animator and a preset for it.");
		// The index counts from 0: with two variants, 1 passes and 2 fails. A Prefab without
		// variants fails even at 0.
		Require(skin.SkinIndex < animator->SkinVariants.Count(), skin.SkinIndex, "Its Prefab has fewer skins.");
		// Several skins can share one Prefab. Its bones are checked for the first of them only, so
		// that missing bones aren't reported again for the others.
		if (!_models.insert(animator).second)
			return;
		// A human bone may come from three places: an object of that name below the Prefab, one
		// below the shared skeleton, or an entry in BonesMap.
		for (const EnumName& bone : DescriptionOf<HumanBone>()->Names)
			if (!HasBelow(*skin.Prefab, bone.Name) && !(animator->Skeleton && HasBelow(*animator->Skeleton, bone.Name))
				&& !animator->BonesMap.Contains(static_cast<HumanBone>(bone.Value)))
				_reader.AddError(skin, Format("{0} has no bone {1}.", skin.Prefab->Name(), bone.Name));
	}

	static bool HasBelow(const SceneObject& object, std::string_view name)
	{
		// Searches the whole depth below the object, but doesn't compare the name of the object
		// itself.
		for (const SceneObject& child : object.Children())
			if (child.Name() == name || HasBelow(child, name))
				return true;
		return false;
	}

	const Assets& _assets;
	const AssetLibrary& _loaded;
	ContentReader& _reader;
	std::shared_ptr<const UnitAnimatorPreset> _preset;
	std::unordered_set<SoundKey> _sounds;
	std::unordered_set<const void*> _models; // models whose bones were counted
};

void CheckAnimations(const Assets& assets, const AssetLibrary& loaded, ContentReader& reader)
{
	AnimationsCheck(assets, loaded, reader).Run();
}

const ContentCheck animations(&CheckAnimations);

// Clips tell these events by methods of their own.
void AddHits(const AssetLibrary& loaded, ContentNames::Set& names)
{
	using Event = AnimatorEventsConfig;
	// Kinds are compared by the address of their record info. The three hit events are added only
	// if a pack of durations is among the loaded assets.
	const auto isClips = [](const Asset& asset) { return asset.Kind == &RecordOf<AnimationDurationsPack>::Info; };
	if (std::ranges::any_of(loaded.Assets, isClips))
		names.insert({Event::CheckForHit, Event::CheckForHitStart, Event::CheckForHitEnd});
}

const ContentNames events("event of clips", DescriptionOf<AnimatorEventName>(), &AddHits);
RULE(ClipEvent, Argument, Defines("event of clips"))

} // namespace

} // namespace rooftop
