/*
 * Keeps the table in which shipped layouts register themselves by name.
 */
#include "ServerDrivenViews/Layouts/SSVShippedLayout.h"

// Filled before main().
static QHash<QString, const SSVShippedLayout *> &shippedLayouts()
{
    // Created on first use, since the static layouts that register here are initialized in no
    // fixed order across source files.
    static QHash<QString, const SSVShippedLayout *> table;
    return table;
}

void SSVShippedLayout::registerAs(const char *name) const
{
    Q_ASSERT_X(!named(name), name, "has two shipped layouts");
    shippedLayouts().insert(name, this);
}

const SSVShippedLayout *SSVShippedLayout::named(const QString &name)
{
    return shippedLayouts().value(name);
}
