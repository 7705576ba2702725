/*
 * Chooses a preset by character skin and falls back to a default one. GetPreset searches the
 * entries in order, and the aliases at the end fix the templates to shared effect presets and to
 * pool ids.
 */
#pragma once

#include "base/ids/CharacterSkinId.h"
#include "base/ids/PoolableElementId.h"
#include "base/records/Describe.h"

#include <algorithm>

namespace rooftop {

// A declaration is enough here, as a shared_ptr may point to an incomplete type.
struct EffectPreset;

template<class T>
struct PresetBySkin
{
	rooftop::CharacterSkinId CharacterSkinId;
	T Preset{};

	DESCRIBED(PresetBySkin)
};

// A choice for all skins of a hero, and others for some of them.
template<class T>
struct SkinnedPreset
{
	T DefaultPreset{};
	List<PresetBySkin<T>> PresetsBySkin;

	// The first entry for the skin decides: if its preset equals an empty T, such as a null
	// pointer, the default is used even if a later entry has one. The result refers into this
	// object, so it must not outlive it.
	const T& GetPreset(const CharacterSkinId& characterSkinId) const
	{
		auto found = std::ranges::find(PresetsBySkin, characterSkinId, &PresetBySkin<T>::CharacterSkinId);
		return found != PresetsBySkin.end() && found->Preset != T() ? found->Preset : DefaultPreset;
	}

	DESCRIBED(SkinnedPreset)
};

using EffectPresetBySkin = PresetBySkin<std::shared_ptr<const EffectPreset>>;
using SkinnedEffectPreset = SkinnedPreset<std::shared_ptr<const EffectPreset>>;
using PoolableElementPresetBySkin = PresetBySkin<PoolableElementId>;
using SkinnedPoolableElementPreset = SkinnedPreset<PoolableElementId>;

} // namespace rooftop
