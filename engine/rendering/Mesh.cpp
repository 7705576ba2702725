/*
 * Describes meshes, checks that their triangles stay within their vertices, and builds boxes.
 */
#include "engine/rendering/Mesh.h"

#include "base/Errors.h"
#include "base/text/Format.h"

namespace rooftop {

DESCRIBE(SubMesh, IndexStart, IndexCount)
DESCRIBE(Mesh, Vertices, Triangles, Normals, TextureCoordinates, SubMeshes)

void Mesh::Check()
{
	// Stops at the first index outside 0 to Count() - 1; a mesh without triangles passes.
	for (int vertex : Triangles)
		if (vertex < 0 || vertex >= Vertices.Count())
			throw ConfigurationException(Format("A triangle has the vertex {0} of {1}, counted from 0.", vertex, Vertices.Count()));
}

Mesh CreateCube(float length, float width, float height)
{
	// Halves put the origin in the middle: a length of 2 spans x from -1 to 1.
	const float x = length / 2, y = width / 2, z = height / 2;
	const Vector3 corners[] = {{-x, -y, z}, {x, -y, z}, {x, -y, -z}, {-x, -y, -z}, {-x, y, z}, {x, y, z}, {x, y, -z}, {-x, y, -z}};
	struct Side
	{
		Vector3 Normal;
		int Corners[4];
	};
	const Side sides[] = {{-Vector3::Up, {0, 1, 2, 3}}, {-Vector3::Right, {7, 4, 0, 3}}, {Vector3::Forward, {4, 5, 1, 0}},
		{-Vector3::Forward, {6, 7, 3, 2}}, {Vector3::Right, {5, 6, 2, 1}}, {Vector3::Up, {7, 6, 5, 4}}};
	Mesh mesh;
	for (const Side& side : sides)
	{
		// A vertex has one normal, so sides can't share corners: 6 sides of 4 make 24 vertices and
		// 36 indices. The second side starts at 4, which gives the triangles 7, 5, 4 and 7, 6, 5.
		const int first = mesh.Vertices.Count();
		for (int corner : side.Corners)
		{
			mesh.Vertices.Add(corners[corner]);
			mesh.Normals.Add(side.Normal);
		}
		// One for each corner, in the same order, which keeps this list parallel to Vertices and
		// Normals.
		for (const Vector2& place : {Vector2{1, 1}, Vector2{0, 1}, Vector2{0, 0}, Vector2{1, 0}})
			mesh.TextureCoordinates.Add(place);
		for (int vertex : {3, 1, 0, 3, 2, 1})
			mesh.Triangles.Add(first + vertex);
	}
	return mesh;
}

} // namespace rooftop
