#include "engine/rendering/Mesh.h"

namespace rooftop {

DESCRIBE(SubMesh, IndexStart, IndexCount)
DESCRIBE(Mesh, Vertices, Triangles, SubMeshes)

} // namespace rooftop
