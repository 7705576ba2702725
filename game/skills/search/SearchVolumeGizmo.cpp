/*
 * Draws the search volume of a unit and a sphere on each unit that is tested against it. The
 * outline is computed here from the configuration, while the colours come from a real scanner
 * built by MakeScanner, so the two reach the screen by separate paths. Only the volume decides the
 * colour: the conditions and obstacles that UnitSearcher checks play no part. Construct must have
 * run before a configured gizmo is drawn, because Draw dereferences the ranking.
 */
#include "base/container/Container.h"
#include "engine/scene/SceneObject.h"
#include "game/combat/Targets.h"
#include "game/movement/IUnitBody.h"
#include "game/skills/SearchUnitConfig.h"
#include "game/skills/search/VolumeScanner.h"
#include "game/units/IUnit.h"
#include "game/units/UnitComponent.h"
#include "studio/config/IConfigProviderService.h"
#include "studio/maths/MathUtilities.h"
#include "studio/rendering/Gizmos.h"

namespace rooftop {

namespace {

// Draws where a unit would look for others; those whom it would find are green.
class SearchVolumeGizmo final : public UnitComponent, public IGizmo
{
public:
	std::shared_ptr<const SearchUnitConfig> SearchConfig;
	Ref<SceneObject> Target; // the unit to look for; by default all whom this one could attack
	Color VolumeColor = {1, 1, 1, 1};

	void Construct(const IConfigProviderService& configs) { _ranking = &configs.Need<TargetsSearchConfig>(); }

	void Draw(Gizmos& gizmos) const override
	{
		if (!SearchConfig)
			return;
		// The same choice as in MakeScanner: an angle volume goes first, and the mesh volume is
		// what remains without one.
		if (const AngleScanVolumeConfig* volume = SearchConfig->AngleVolume())
			DrawVolume(*volume, gizmos);
		else
			DrawVolume(SearchConfig->MeshScanVolumeConfig, gizmos);
		// A Target that has no IUnit is treated like no Target, so all living targets are tested
		// instead.
		IUnit* target = Target ? Target->Find<IUnit>() : nullptr;
		const std::vector<Ref<IUnit>> all = target ? std::vector<Ref<IUnit>>{*target} : GetAliveTargets(Unit());
		const std::unique_ptr<IVolumeScanner> scanner = MakeScanner(*SearchConfig, *_ranking);
		for (const Ref<IUnit>& one : all)
		{
			// Each unit is passed alone, as a span of one, so a result that isn't empty can only
			// mean this unit.
			const bool isFound = !scanner->GetTargets(Unit(), {&one, 1}).empty();
			gizmos.DrawSphere(one->Body().ColliderCenter(), 0.5f, isFound ? Color{0, 1, 0, 1} : Color{1, 0, 0, 1});
		}
	}

	DESCRIBED(SearchVolumeGizmo)

private:
	// Draws the two ends of the cone, and the lines between them.
	void DrawVolume(const MeshScanVolumeConfig& volume, Gizmos& gizmos) const
	{
		const SceneObject& body = Unit().Body().Transform();
		const std::pair<bool, Vector3> sides[] = {{volume.Forward, body.Forward()}, {volume.Backward, -body.Forward()},
			{volume.Left, -body.Right()}, {volume.Right, body.Right()}};
		for (const auto& [isSearched, way] : sides)
		{
			if (!isSearched)
				continue;
			// The ellipse points lie across z, so this rotation is needed to set them across the
			// way looked.
			const Quaternion look = Quaternion::Look(way);
			const Vector3 near = Unit().Body().ColliderCenter() + way * volume.AvailableDistance.x;
			const Vector3 far = Unit().Body().ColliderCenter() + way * volume.AvailableDistance.y;
			const Vector2 &close = volume.CloseEllipse, &wide = volume.FarEllipse;
			gizmos.DrawEllipse(near, look, close.x, close.y, volume.EllipseSegments, VolumeColor);
			gizmos.DrawEllipse(far, look, wide.x, wide.y, volume.EllipseSegments, VolumeColor);
			for (float angle : {0.0f, 90.0f, 180.0f, 270.0f})
				gizmos.DrawLine({near + look * MathUtilities::GetEllipsePoint(close.x, close.y, angle),
									far + look * MathUtilities::GetEllipsePoint(wide.x, wide.y, angle)}, VolumeColor);
		}
	}

	// Draws the cone's near and far end, from side to side and from below to above.
	void DrawVolume(const AngleScanVolumeConfig& volume, Gizmos& gizmos) const
	{
		// The factor below runs from -1 to 1, so an angle of 60 gives an arc from -60 to 60
		// degrees: i = 9 makes 2 * 9 / 36 = 0.5, which is 30 degrees. The 2.0f keeps the division
		// from being done in whole numbers.
		constexpr int steps = 36;
		const Quaternion look = Quaternion::Look(volume.LookBehind ? -Object().Forward() : Object().Forward());
		for (float distance : {volume.AvailableDistance.x, volume.AvailableDistance.y})
			for (const Vector3& angles : {Vector3{0, volume.HorizontalViewAngle, 0}, Vector3{volume.VerticalViewAngle, 0, 0}})
			{
				std::vector<Vector3> arc;
				for (int i = -steps / 2; i <= steps / 2; ++i)
					arc.push_back(Unit().Body().ColliderCenter()
						+ look * Quaternion::FromEuler(angles * (2.0f * i / steps)) * Vector3::Forward * distance);
				gizmos.DrawLine(std::move(arc), VolumeColor);
			}
	}

	// Null until Construct is called.
	const TargetsSearchConfig* _ranking = nullptr;
};

} // namespace

DESCRIBE_DERIVED(SearchVolumeGizmo, UnitComponent, SearchConfig, Target, VolumeColor)

} // namespace rooftop
