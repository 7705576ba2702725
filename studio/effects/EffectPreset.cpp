/*
 * Registers the preset's fields with the record description, which knows members by name, type and
 * offset.
 */
#include "studio/effects/EffectPreset.h"

namespace rooftop {

DESCRIBE(EffectPreset, Effect, Lifetime, UseRealtime, UseUnitMesh, UseCustomMesh, CustomMeshName,
	AttachToBoneRotation, AttachToBoneTranslation, Bone, NonHumanoidBone, Offset, IsRelativeOffset,
	BoneRotation, Rotation, SetScale, Scale, UseLocalParameters)

} // namespace rooftop
