/*
 * Gathers the configurations of the game in one struct of shared pointers to constant objects.
 * Copying the struct copies only the pointers, so all copies look at the same configurations. The
 * types are merely declared, which keeps the header light for its many members. The list of
 * members is repeated in ConfigData.cpp for the description, and the two have to change together.
 */
#pragma once

#include "base/records/Describe.h"

namespace rooftop {

// Declarations are enough, because a shared_ptr can be held, copied and destroyed while its type
// is incomplete. Code that reads a configuration has to include the header of that type itself.
struct AttributionEventsConfig;
struct BeaconConfiguration;
struct BotsConfig;
struct BuildSpritesConfig;
struct CharacterObtainedScreenConfig;
struct CharacterResourceConfig;
struct CameraDisabledScreenSetConfig;
struct CarTrafficConfigurations;
struct CharacterCameraConfigs;
struct CityCrowdConfiguration;
struct CharacterVignetteSetConfig;
struct CombatMessagesViewSettings;
struct ConversationDatabaseConfig;
struct ConversationTypingConfig;
struct CounterReactionsConfig;
struct DebugMissionConfiguration;
struct EmotionsConfig;
struct EnergeticShieldEffectConfig;
struct EquipmentSetConfig;
struct FocusMultiplicationConfig;
struct ForceUpdateConfig;
struct FreePlayStatusConfig;
struct GameConfig;
struct GameSnapshotConfiguration;
struct HealthBarSettings;
struct ImpactEffectsSettings;
struct IndicatorSetConfig;
struct InteractableObjectSettings;
struct LayersConfig;
struct LevelsGeneratorConfig;
struct MainThemesSettings;
struct MissionMessageConfigurations;
struct MovementStateMachineFactoryConfiguration;
struct MovementTacticConfigsPreset;
struct SceneAttributeConfigs;
struct SceneGridConfig;
struct PlayerInputSettings;
struct ProductEventFilterConfig;
struct ResourcesViewSettings;
struct ServiceData;
struct SkillAnalyticsSetConfig;
struct SkillEnergySettings;
struct SoundsDatabase;
struct SpawnVariantsConfig;
struct TargetsSearchConfig;
struct ThirdPersonCameraConfig;
struct TutorialConfiguration;
struct UnitDamageHandlersConfig;
struct UnitDamageSendersConfig;
struct UnitNamesConfig;
struct UnitSettings;
struct UnitsSkillsDictionary;
struct UnitTemplatesSettings;

// The resource "ConfigData": every configuration that the game asks for by its type. One that isn't authored is
// null for whoever asks. The studio's remote keys are made of the members' names, so some begin with a small letter.
struct ConfigData
{
	// Constant, so that nobody changes a configuration through these pointers, and shared, so that
	// a user can keep one for longer than this struct lives.
	template<class T>
	using Config = std::shared_ptr<const T>;

	Config<UnitTemplatesSettings> TemplatesSettings;
	Config<PlayerInputSettings> InputSettings;
	// The small letter also keeps the member from hiding its type, so this one does without
	// rooftop:: in front.
	Config<ServiceData> serviceData;
	// A member that is named like its type needs rooftop:: before the type. Without it the same
	// name would mean the type at first and the member afterwards, which C++ doesn't allow within
	// one class.
	Config<rooftop::AttributionEventsConfig> AttributionEventsConfig;
	Config<rooftop::GameConfig> GameConfig;
	Config<rooftop::ForceUpdateConfig> ForceUpdateConfig;
	Config<ImpactEffectsSettings> impactEffectsSettings;
	Config<rooftop::ResourcesViewSettings> ResourcesViewSettings;
	Config<rooftop::HealthBarSettings> HealthBarSettings;
	Config<rooftop::CharacterCameraConfigs> CharacterCameraConfigs;
	Config<rooftop::CharacterVignetteSetConfig> CharacterVignetteSetConfig;
	Config<rooftop::FreePlayStatusConfig> FreePlayStatusConfig;
	Config<rooftop::CameraDisabledScreenSetConfig> CameraDisabledScreenSetConfig;
	// Named otherwise than its type, so the plain type name is enough. The same goes for
	// BeaconConfig, SnapshotConfiguration and MusicSettings below.
	Config<ThirdPersonCameraConfig> CameraConfig;
	Config<rooftop::IndicatorSetConfig> IndicatorSetConfig;
	Config<BeaconConfiguration> BeaconConfig;
	Config<rooftop::SceneAttributeConfigs> SceneAttributeConfigs;
	Config<rooftop::UnitSettings> UnitSettings;
	Config<rooftop::LayersConfig> LayersConfig;
	Config<rooftop::MovementStateMachineFactoryConfiguration> MovementStateMachineFactoryConfiguration;
	Config<rooftop::TargetsSearchConfig> TargetsSearchConfig;
	Config<rooftop::SkillEnergySettings> SkillEnergySettings;
	Config<rooftop::UnitsSkillsDictionary> UnitsSkillsDictionary;
	Config<rooftop::FocusMultiplicationConfig> FocusMultiplicationConfig;
	// The types of these two begin with Unit and the members don't, which matters when one is
	// looked up by name.
	Config<UnitDamageHandlersConfig> DamageHandlersConfig;
	Config<UnitDamageSendersConfig> DamageSendersConfig;
	Config<rooftop::CounterReactionsConfig> CounterReactionsConfig;
	// UnitEquipment takes this type by reference in Construct, so a null pointer has to be caught
	// before that call.
	Config<rooftop::EquipmentSetConfig> EquipmentSetConfig;
	Config<rooftop::CityCrowdConfiguration> CityCrowdConfiguration;
	Config<CombatMessagesViewSettings> combatMessagesView;
	Config<rooftop::EnergeticShieldEffectConfig> EnergeticShieldEffectConfig;
	Config<rooftop::BotsConfig> BotsConfig;
	Config<rooftop::MovementTacticConfigsPreset> MovementTacticConfigsPreset;
	Config<rooftop::SpawnVariantsConfig> SpawnVariantsConfig;
	Config<rooftop::LevelsGeneratorConfig> LevelsGeneratorConfig;
	Config<rooftop::MissionMessageConfigurations> MissionMessageConfigurations;
	Config<rooftop::BuildSpritesConfig> BuildSpritesConfig;
	Config<rooftop::TutorialConfiguration> TutorialConfiguration;
	Config<rooftop::ConversationDatabaseConfig> ConversationDatabaseConfig;
	Config<rooftop::ConversationTypingConfig> ConversationTypingConfig;
	Config<rooftop::UnitNamesConfig> UnitNamesConfig;
	Config<rooftop::EmotionsConfig> EmotionsConfig;
	Config<rooftop::InteractableObjectSettings> InteractableObjectSettings;
	Config<rooftop::ProductEventFilterConfig> ProductEventFilterConfig;
	Config<rooftop::SkillAnalyticsSetConfig> SkillAnalyticsSetConfig;
	Config<rooftop::DebugMissionConfiguration> DebugMissionConfiguration;
	// Its entries are names of text files, which a rule in GameSnapshotConfiguration.cpp ties to
	// the texts that are loaded.
	Config<GameSnapshotConfiguration> SnapshotConfiguration;
	Config<rooftop::CarTrafficConfigurations> CarTrafficConfigurations;
	Config<rooftop::SceneGridConfig> SceneGridConfig;
	Config<rooftop::CharacterObtainedScreenConfig> CharacterObtainedScreenConfig;
	Config<rooftop::CharacterResourceConfig> CharacterResourceConfig;
	Config<MainThemesSettings> MusicSettings;
	Config<rooftop::SoundsDatabase> SoundsDatabase;

	DESCRIBED(ConfigData)
};

} // namespace rooftop
