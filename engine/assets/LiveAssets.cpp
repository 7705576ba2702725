/*
 * Hands out one changeable copy per asset and context, made when it is first asked for. Copies are
 * found by the address of the authored record, and the pointer given out stays owned by
 * LiveAssets.
 */
#include "engine/assets/LiveAssets.h"

#include "base/Context.h"
#include "base/Errors.h"
#include "base/records/Copy.h"
#include "base/text/Format.h"

namespace rooftop {

LiveAssets& LiveAssets::Current() { return Context::Current().Get<LiveAssets>(); }

void* LiveAssets::Of(const Description& type, const std::shared_ptr<const void>& asset)
{
	if (!asset)
		throw InvalidOperationException(Format("There is no {0} that could change.", type.Name));
	Copy& copy = _copies[asset.get()];
	if (!copy.Record)
		copy = {asset, CopyOf(type, asset.get())};
	return copy.Record.get();
}

} // namespace rooftop
