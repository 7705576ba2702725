#pragma once

namespace rooftop {

class IUnitAnimatorFactory;
class SceneObject;
struct UnitPreset;

namespace UnitPresetUtility {

// Makes the body of such a unit, with its weapons in its hands, but without a unit that moves it. Returns the skin's object.
SceneObject& Spawn(const UnitPreset& preset, IUnitAnimatorFactory& animators);

} // namespace UnitPresetUtility

} // namespace rooftop
