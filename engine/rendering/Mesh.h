#pragma once

#include "base/maths/Vector2.h"
#include "base/maths/Vector3.h"
#include "base/records/Describe.h"

namespace rooftop {

// A run of a mesh's triangles that has a material of its own.
struct SubMesh
{
	int IndexStart = 0;
	int IndexCount = 0;

	DESCRIBED(SubMesh)
};

// The shape that renderers of many objects share. `Live(mesh)` is the one to change.
struct Mesh
{
	List<Vector3> Vertices;
	List<int> Triangles; // three vertices each
	List<Vector3> Normals;            // of each vertex, like what follows
	List<Vector2> TextureCoordinates;
	List<SubMesh> SubMeshes = {SubMesh()};

	void Check();

	DESCRIBED(Mesh)
};

// A box around the origin, so long along x, wide along y and high along z. Each side has vertices of its own.
Mesh CreateCube(float length, float width, float height);

} // namespace rooftop
