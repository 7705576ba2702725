/*
 * Tints the unit's skin for the duration in the data. `StartLerp` calls the tint with the part of
 * the time that is over, and `CleanUp` makes the skin white again however the reaction ended.
 */
#include "game/combat/reactions/PoisonHitReaction.h"

#include "engine/rendering/MeshRenderer.h"
#include "game/combat/ReactionKinds.h"
#include "game/units/IUnit.h"
#include "game/units/UnitSkin.h"
#include "studio/routines/CoroutineExtention.h"

namespace rooftop {

static constexpr Color White{1, 1, 1, 1};

Flow<> PoisonHitReaction::Run()
{
	const auto& data = Data<PoisonHitReactionData>();
	// Halfway it jumps to the full colour and fades from there.
	CoroutineExtention::Lerp tint = [this, poison = data.Color](float part) {
		SetTint(part < 0.5f ? Mix(White, poison, part) : Mix(poison, White, part - 0.5f));
	};
	return CoroutineExtention::StartLerp(data.Duration, std::move(tint));
}

void PoisonHitReaction::CleanUp() { SetTint(White); }

void PoisonHitReaction::SetTint(const Color& color)
{
	if (SkinnedMeshRenderer* skin = Unit().Skin().SelectedSkin(); skin && !skin->Materials.IsEmpty())
		skin->OwnMaterial().Colors[ShaderProperty("_MainColor")] = color;
}

} // namespace rooftop
