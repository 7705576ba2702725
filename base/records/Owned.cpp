/*
 * Keeps out of the header what needs the full Description: the error that names a missing record.
 */
#include "base/records/Owned.h"

#include "base/Errors.h"
#include "base/records/Describe.h"
#include "base/text/Format.h"

namespace rooftop {

AnyOwned::~AnyOwned() = default;

void AnyOwned::ThrowMissing(const Description& record)
{
	throw InvalidOperationException(Format("There is no {0}.", record.Name));
}

} // namespace rooftop
