#pragma once

namespace rooftop {

class EffectPoolableElement;
class EffectsPoolsManger;
class UnitSkin;
struct EffectPreset;

// Takes an effect out of its pool and puts it on a skin, whether a unit wears that or it stands on a stand. Null if no pool
// has the effect. A bone that the skin lacks is an error.
EffectPoolableElement* PlayEffectOn(const UnitSkin& skin, const EffectPreset& preset, EffectsPoolsManger& effects);

} // namespace rooftop
