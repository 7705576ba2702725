/*
 * Lets an element go back to the pool that it came from.
 */
#include "studio/pools/PoolableElement.h"

#include "engine/scene/SceneObject.h"
#include "studio/pools/PoolContainer.h"

namespace rooftop {

DESCRIBE_DERIVED(PoolableElement, Component)
DESCRIBE_DERIVED(SimplePoolableElement, PoolableElement)

PoolableElement::~PoolableElement()
{
	// The pool lists its elements by bare pointers, so a destroyed one must be taken out.
	if (_pool)
		_pool->Forget(*this);
}

void PoolableElement::ReturnElement()
{
	if (_pool)
		_pool->ReturnElement(*this);
	Object().SetActive(false);
}

} // namespace rooftop
