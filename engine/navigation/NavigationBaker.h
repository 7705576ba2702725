#pragma once

#include "engine/navigation/Navigation.h"
#include "engine/navigation/NavigationAreas.h"
#include "engine/navigation/NavigationMesh.h"
#include "engine/physics/Collider.h"
#include "engine/scene/SceneObject.h"

#include <vector>

struct rcHeightfield;

namespace rooftop {

// Makes the navigation mesh of whatever stands still in a scene. Solid things are solid here too: nobody can
// walk inside a house that has no room.
class NavigationBaker
{
public:
	// Bakes the active scene as it stands now.
	NavigationBaker();

	// Bakes an authored scene. It isn't loaded, so its components need no services.
	explicit NavigationBaker(const SceneObject& scene);

	// Works on all cores. It is an error if nobody could walk anywhere.
	NavigationMesh Bake() const;

	// One tile by its number along x and z. It has no bytes where nobody can walk.
	NavigationTile BakeTile(int x, int z) const;

private:
	using Triangle = std::array<Vector3d, 3>;

	struct Ground
	{
		const rooftop::Collider& Collider;
		std::span<const Triangle> Triangles; // for colliders that are only as thick as their triangles
		NavigationArea Area;
		rooftop::Bounds Bounds;
	};

	void Add(SceneObject::ChildRange objects);
	void Add(rooftop::Collider& collider);
	void Fill(rcHeightfield& field) const;
	void FillColumn(rcHeightfield& field, const Ground& ground, int x, int z) const;
	void FillTriangles(rcHeightfield& field, const Ground& ground) const;

	// The area for somebody who stands on a slope of this ground, as the library knows it.
	unsigned char AreaOf(const Ground& ground, double normalY) const;

	std::unique_ptr<SceneObject> _copy; // of the authored scene
	const NavigationSettings& _settings = Navigation::Current().Settings();
	std::vector<Ground> _grounds;
	rooftop::Bounds _bounds;
};

} // namespace rooftop
