/*
 * Carries the state of a strong enemy's panel to its view. The properties go to the view as they
 * are set, while the two transforms and the distance are plain fields, which the view reads when
 * UpdateHealthVisibility runs.
 */
#pragma once

#include "base/ids/LocalizationId.h"
#include "base/ids/SpriteAssetId.h"
#include "ui/core/ComponentViewModelBase.h"

#include <string>

namespace rooftop {

struct HealthBarConfiguration;
class SceneObject;

// The large bar of a strong enemy.
struct EliteEnemyHealthBarViewModel : ComponentViewModelBase
{
	Property<std::string> NameLabel;
	Property<LocalizationId> NameLocalized;
	Property<SpriteAssetId> Icon;
	Property<std::shared_ptr<const HealthBarConfiguration>> EnemyConfiguration;
	Property<float> Health;       // 0 to 1
	Property<float> AbsorbHealth; // points of the shield
	Ref<SceneObject> PlayerTransform;
	Ref<SceneObject> EliteEnemyTransform;
	// At 0 no distance is near enough, so the panel hides once both transforms are set.
	float DistanceToHide = 0;
	std::string EnemyGroupId;
	ActionCommand UpdateHealthVisibility;
	ActionCommand Reset;

	SHOWN_WITH(ComponentViewModelBase, NameLabel, NameLocalized, Icon, EnemyConfiguration, Health, (AbsorbHealth, Shield),
		UpdateHealthVisibility, Reset)
};

} // namespace rooftop
