/*
 * Manages the selected enemy, the web that holds him and the web mesh on his body for skills that
 * attack a webbed enemy. A handed-over web waits in a field until InitializeParameters moves it
 * into the skill, and OnUse then starts the sequence or interrupts. The mesh is removed on
 * completion or interruption, which has to happen before FinalizeSkill forgets the enemy.
 */
#include "game/skills/webs/AbstractWebSkill.h"

#include "engine/rendering/ShaderProperty.h"
#include "game/movement/ButtonState.h"
#include "game/units/AvatarElementContainer.h"
#include "game/units/IUnit.h"
#include "game/units/IsDead.h"
#include "game/units/UnitSkin.h"
#include "studio/routines/CoroutineExtention.h"

#include <algorithm>

namespace rooftop {

bool AbstractWebSkill::IsAvailable(std::string_view family, ButtonState button)
{
	if (!CanBegin(family, button) || !TrySearchTargets())
		return false;
	if (const IUnit* enemy = SelectedEnemy())
		return std::ranges::any_of(FoundTargets(), [&](const Ref<IUnit>& found) { return found.Get() == enemy; });
	SetTarget(FoundTarget());
	return true;
}

IUnit* AbstractWebSkill::SelectedEnemy() const
{
	return _selectedEnemy && !IsDead(*_selectedEnemy) ? _selectedEnemy.Get() : nullptr;
}

void AbstractWebSkill::Use(IUnit& enemy, HeldWeb web)
{
	_handedOver = std::move(web);
	Use(ButtonState::None, {.Target = enemy});
}

void AbstractWebSkill::InitializeParameters(const SkillParameters& parameters)
{
	if (parameters.Target)
		SetTarget(parameters.Target.Get());
	// The move empties the waiting field, so a later use without a web starts with none.
	Web = std::move(_handedOver);
	if (Web)
		AddWebMeshInstantly();
}

void AbstractWebSkill::OnUse(ButtonState)
{
	if (!SelectedEnemy())
		SetTarget(FoundTarget());
	TryInitTarget(SelectedEnemy());
	if (SelectedEnemy())
		StartSkillSequence();
	else
		Interrupt();
}

void AbstractWebSkill::OnSkillComplete() { RemoveWebMeshDuringTime(0.1f); }
void AbstractWebSkill::OnInterrupt() { RemoveWebMeshDuringTime(0); }

void AbstractWebSkill::FinalizeSkill()
{
	Web.LetGo();
	_selectedEnemy = nullptr;
}

static void ShowWebMesh(const IUnit& enemy, float opacity)
{
	static const ShaderProperty Opacity("_Opacity");
	if (const AvatarElementContainer* web = enemy.Skin().GetElementContainer(AvatarMeshElement::Web))
	{
		web->SetMaterialFloat(Opacity, opacity);
		if (opacity <= 0)
			web->Enable(false);
	}
}

// The enemy is held by value and checked at each step, because he can vanish during the fade.
static Flow<> FadeWebMesh(Ref<IUnit> enemy, float duration)
{
	const CoroutineExtention::Lerp fade = [enemy](float part) {
		if (enemy)
			ShowWebMesh(*enemy, 1 - part);
	};
	co_await CoroutineExtention::StartLerp(duration, fade);
}

void AbstractWebSkill::AddWebMeshInstantly()
{
	// A fade still running would make the mesh transparent again and disable it.
	_fading.Stop();
	if (const IUnit* enemy = SelectedEnemy())
	{
		ShowWebMesh(*enemy, 1);
		enemy->Skin().SetElementEnabled(AvatarMeshElement::Web, true);
	}
}

void AbstractWebSkill::RemoveWebMeshDuringTime(float duration)
{
	// Reads the field and not SelectedEnemy, so that a dead enemy loses his web too. A fade under
	// way is left to finish.
	if (_selectedEnemy && !_fade.IsPending())
		_fade = _fading.Start(FadeWebMesh(_selectedEnemy, duration));
}

} // namespace rooftop
