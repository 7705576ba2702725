/*
 * Fills the debug page for scene layout: it shows the rendering measurements of the active scene,
 * spawns a unit preset before the player, redraws gizmos and ends a cutscene. The picked view type
 * and direction live in the page, and the measured text is worked out from them whenever it is
 * asked for.
 */
#include "app/testing/pages/SceneToolsCheatOptions.h"

#include "app/testing/DebugOptions.h"
#include "base/text/Format.h"
#include "engine/assets/Assets.h"
#include "engine/scene/Scenes.h"
#include "game/combat/UnitPresetUtility.h"
#include "game/flow/ICutscene.h"
#include "game/movement/IUnitBody.h"
#include "game/units/IPlayerProvider.h"
#include "game/units/IUnit.h"
#include "game/units/IUnitsDatabase.h"
#include "game/units/UnitPreset.h"
#include "studio/rendering/Gizmos.h"

namespace rooftop {

// Draws everything as it stands now.
static void DrawGizmos()
{
	// Lines of an earlier press go first, or they would pile up with the new ones.
	Gizmos::Current().Clear();
	for (const SceneObject& object : Scenes::Current().Active().Objects())
		for (const IGizmo* gizmo : object.FindAllInChildren<IGizmo>())
			gizmo->Draw(Gizmos::Current());
}

void SceneToolsCheatOptions::ListOptions(DebugOptions& options)
{
	options.Group("Scene Tools", 29);
	options.Value("View Type", [this] { return _viewType; }, [this](ViewType type) { _viewType = type; });
	// Held between 0 and 359 and not wrapped around: 400 becomes 359, not 40.
	options.Value("View Direction", [this] { return _viewDirection; },
		[this](float degrees) { _viewDirection = std::clamp(degrees, 0.0f, 359.0f); });
	options.Shown("Measured Rendering", [this] { return MeasuredRendering(); });
	options.Choice("Preset", _preset, [] {
		std::vector<UnitId> all;
		for (const auto& preset : Assets::Current().All<UnitPreset>())
			if (preset->Skin) // heroes have theirs from the player
				all.push_back(preset->Id);
		return all;
	});
	options.Action("Show Preset", [this] { ShowPreset(); });
	options.Action("Draw Gizmos", &DrawGizmos);
	options.Shown("Drawn Lines", [] { return static_cast<int>(Gizmos::Current().Lines().size()); });
	options.Action("Complete Cutscene", [] {
		// Without a cutscene in the scene the press does nothing.
		if (auto* cutscene = Scenes::Current().Find<ICutscene>())
			cutscene->CompleteByCheats();
	});
}

// Shows the unit in front of the player.
void SceneToolsCheatOptions::ShowPreset() const
{
	SceneObject& model = UnitPresetUtility::Spawn(*_units.Get(_preset), _animators);
	// Two units of length ahead, the way the body faces. Without a player the model stays where
	// Spawn put it.
	if (const IUnit* player = _players.Player())
		model.SetPosition(player->Body().Position() + player->Body().Forward() * 2);
}

// "74000, 81000; 90000 at most", place by place.
std::string SceneToolsCheatOptions::MeasuredRendering() const
{
	// The text is named after the scene: for a scene Roof it is RoofRendering.
	const std::string* text = Assets::Current().FindText(Scenes::Current().Active().Name() + "Rendering");
	if (!text)
		return "none";
	const SceneRenderingMeasurements measured(*text);
	std::string values;
	for (int cell = 0; cell < measured.CellCount; ++cell)
	{
		// Entries lie cell by cell, with the directions of a cell side by side. With 8 directions,
		// cell 2 and direction index 3 give entry 2 * 8 + 3 = 19.
		const int entry = cell * measured.DirectionsCount + measured.GetDirectionIndex(_viewDirection);
		values += Format("{0}{1}", cell == 0 ? "" : ", ", GetComponentValue(measured.Entries[entry], _viewType));
	}
	return Format("{0}; {1} at most", values, measured.Largest[static_cast<int>(_viewType)]);
}

} // namespace rooftop
