#pragma once

#include "Platform/Foundation/Fields.h"

// An outlet that downloaded layouts may connect, although the component doesn't need it. Without it they would be
// refused.
inline Field unusedOutlet(std::string_view name, FieldKind kind = FieldKind::Object)
{
    return {
        name, {kind}, [](const Object &) { return QVariant(); }, [](Object &, const QVariant &) { return true; }, {}};
}
