#pragma once

namespace rooftop {

class IUnitAnimatorFactory;
class SceneObject;
struct UnitPreset;

namespace UnitPresetUtility {

// What such a unit looks like, with its weapons in its hands, and nobody behind it. Answers its skin.
SceneObject& Spawn(const UnitPreset& preset, IUnitAnimatorFactory& animators);

} // namespace UnitPresetUtility

} // namespace rooftop
