#pragma once

namespace rooftop {

class EffectPoolableElement;
class EffectsPoolsManger;
class UnitSkin;
struct EffectPreset;

// Takes an effect out of its pool and puts it on a skin, and so on whoever wears it; on a stand that is nobody. Null where
// no pool has it. A bone that the skin lacks is an error.
EffectPoolableElement* PlayEffectOn(const UnitSkin& skin, const EffectPreset& preset, EffectsPoolsManger& effects);

} // namespace rooftop
