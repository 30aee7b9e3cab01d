/*
 * Adds the four arrangement properties to UIView's field table under their string names; the table
 * is built on the first call and shared between instances.
 */
#include "ServerDrivenViews/Views/SSVFloatingLayoutSubview.h"

#include "Platform/Foundation/Fields.h"

const Fields &SSVFloatingLayoutSubview::fields() const
{
    static const Fields table = UIView::fields().with({
        field("floatingMode", &SSVFloatingLayoutSubview::floatingMode),
        field("sortOrder", &SSVFloatingLayoutSubview::sortOrder),
        field("topMargin", &SSVFloatingLayoutSubview::topMargin),
        field("bottomMargin", &SSVFloatingLayoutSubview::bottomMargin),
    });
    return table;
}
