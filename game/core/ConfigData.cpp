/*
 * Describes ConfigData by listing its members, and brings in the headers of configurations that
 * ConfigData.h merely declares. Keeping those includes here spares everybody who includes
 * ConfigData.h: when one of the configurations changes, this source is compiled again, but not
 * each user of the struct. Nothing here loads or checks a configuration by itself.
 */
#include "game/core/ConfigData.h"

#include "game/analytics/AttributionEventsConfig.h"
#include "game/audio/MainThemesSettings.h"
#include "game/audio/SoundsDatabase.h"
#include "game/camera/BeaconConfiguration.h"
#include "game/camera/CameraDisabledScreenSetConfig.h"
#include "game/camera/CharacterCameraConfigs.h"
#include "game/city/CarTrafficConfigurations.h"
#include "game/city/CityCrowdConfiguration.h"
#include "game/city/SceneGridConfig.h"
#include "game/combat/CombatMessagesViewSettings.h"
#include "game/combat/CounterReactions.h"
#include "game/combat/EnergeticShieldEffectConfig.h"
#include "game/combat/EquipmentSetConfig.h"
#include "game/combat/ImpactEffectsSettings.h"
#include "game/core/GameSnapshotConfiguration.h"
#include "game/enemies/BrainConfig.h"
#include "game/enemies/MovementTacticConfigs.h"
#include "game/interactions/ConversationConfig.h"
#include "game/interactions/InteractableObjectSettings.h"
#include "game/interactions/TutorialConfiguration.h"
#include "game/flow/FreePlayStatusConfig.h"
#include "game/missions/CampaignMissions.h"
#include "game/missions/IndicatorSetConfig.h"
#include "game/missions/MissionMessageConfigurations.h"
#include "game/missions/SpawnVariantsConfig.h"
#include "game/movement/MovementStats.h"
#include "game/movement/PlayerInputSettings.h"
#include "game/skills/SearchUnitConfig.h"
#include "game/skills/SkillEnergySettings.h"
#include "game/skills/UnitsSkillsDictionary.h"
#include "game/units/FocusMultiplicationConfig.h"
#include "game/units/HealthBarSettings.h"
#include "game/units/SceneAttributeConfigs.h"
#include "game/units/UnitSettings.h"
#include "game/units/UnitTemplatesSettings.h"
#include "metagame/config/GameConfig.h"
#include "metagame/config/settings/ForceUpdateConfig.h"
#include "studio/online/ServiceData.h"
#include "ui/battle/talks/CharacterResourceConfig.h"
#include "ui/battle/vignettes/CharacterVignetteSetConfig.h"
#include "ui/popups/BuildSpritesConfig.h"
#include "ui/rewards/CharacterObtainedScreenConfig.h"
#include "ui/widgets/ResourcesViewSettings.h"

namespace rooftop {

// Names every member of the struct, in the order in which they are declared. The macro knows only
// what it is given, so a member that is added to the header has to be added here as well. These
// are names of members and not of types: a ThirdPersonCameraConfig is listed as CameraConfig, and
// MainThemesSettings as MusicSettings. Since remote keys are made of these names, renaming a
// member changes its key too, even if its type stays the same.
DESCRIBE(ConfigData, TemplatesSettings, InputSettings, serviceData, AttributionEventsConfig, GameConfig, ForceUpdateConfig,
	impactEffectsSettings, ResourcesViewSettings, HealthBarSettings, CharacterCameraConfigs, CharacterVignetteSetConfig,
	FreePlayStatusConfig, CameraDisabledScreenSetConfig, CameraConfig, IndicatorSetConfig, BeaconConfig, SceneAttributeConfigs,
	UnitSettings, LayersConfig,
	MovementStateMachineFactoryConfiguration, TargetsSearchConfig, SkillEnergySettings, UnitsSkillsDictionary,
	FocusMultiplicationConfig, DamageHandlersConfig, DamageSendersConfig, CounterReactionsConfig, EquipmentSetConfig,
	CityCrowdConfiguration, combatMessagesView,
	EnergeticShieldEffectConfig, BotsConfig, MovementTacticConfigsPreset, SpawnVariantsConfig, LevelsGeneratorConfig,
	MissionMessageConfigurations, BuildSpritesConfig, TutorialConfiguration, ConversationDatabaseConfig,
	ConversationTypingConfig, UnitNamesConfig, EmotionsConfig, InteractableObjectSettings, ProductEventFilterConfig,
	SkillAnalyticsSetConfig, DebugMissionConfiguration, SnapshotConfiguration, CarTrafficConfigurations, SceneGridConfig,
	CharacterObtainedScreenConfig, CharacterResourceConfig, MusicSettings, SoundsDatabase)

} // namespace rooftop
