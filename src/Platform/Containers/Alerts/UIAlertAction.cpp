/*
 * Adds the observable "enabled" key to the field table inherited from Object.
 */
#include "Platform/Containers/Alerts/UIAlertAction.h"

#include "Platform/Foundation/Fields.h"

const Fields &UIAlertAction::fields() const
{
    static const Fields table = Object::fields().with({observable("enabled")});
    return table;
}
