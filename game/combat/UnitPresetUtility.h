#pragma once

namespace rooftop {

class IUnitAnimatorFactory;
class SceneObject;
struct UnitPreset;

namespace UnitPresetUtility {

// Makes a puppet that looks like this kind of unit, with its weapons in its hands, and returns its object. Nobody lives in it.
SceneObject& Spawn(const UnitPreset& preset, IUnitAnimatorFactory& animators);

} // namespace UnitPresetUtility

} // namespace rooftop
