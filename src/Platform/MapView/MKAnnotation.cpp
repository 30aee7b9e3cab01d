/*
 * Adds three observable fields to those of Object, in a table built on first use.
 */
#include "Platform/MapView/MKAnnotation.h"

#include "Platform/Foundation/Fields.h"

const Fields &MKAnnotation::fields() const
{
    static const Fields table = Object::fields().with({
        observable("coordinate"),
        observable("title"),
        observable("subtitle"),
    });
    return table;
}
