/*
 * Describes the three value splitters by their values, on top of the base's fields.
 */
#include "studio/splitters/ValuesSplitter.h"

namespace rooftop {

DESCRIBE_DERIVED(ValueIntSplitter, Splitter, Values)
DESCRIBE_DERIVED(ValuesColorSplitter, Splitter, Values)
DESCRIBE_DERIVED(ValuesStringSplitter, Splitter, Values)

} // namespace rooftop
