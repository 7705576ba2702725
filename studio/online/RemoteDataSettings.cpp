/*
 * Describes the setting, so that documents can name it.
 */
#include "studio/online/RemoteDataSettings.h"

namespace rooftop {

DESCRIBE(RemoteDataSettings, BuildLoadRemoteData)

} // namespace rooftop
