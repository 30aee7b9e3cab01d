/*
 * Finds views for a query and describes the query in words. An identifier takes precedence over
 * role and name: findIn() then walks the plain subviews, and otherwise the accessible descendants.
 */
#include "Support/ViewQuery.h"

#include "Platform/Accessibility/AccessibilityTree.h"

using Views = std::vector<std::shared_ptr<UIView>>;

// Adds a parent before its subviews and goes on below a match. The root itself isn't compared.
static void findIdentified(const QString &identifier, const UIView &view, Views &found)
{
    for (const auto &subview : view.subviews()) {
        if (subview->accessibilityIdentifier() == identifier)
            found.push_back(subview);
        findIdentified(identifier, *subview, found);
    }
}

ViewQuery ViewQuery::identified(const QString &identifier)
{
    ViewQuery query(QAccessible::NoRole);
    query.identifier_ = identifier;
    return query;
}

Views ViewQuery::findIn(const std::vector<UIView *> &views) const
{
    Views found, partly;
    for (UIView *view : views) {
        if (!identifier_.isEmpty()) {
            findIdentified(identifier_, *view, found);
            continue;
        }
        for (const auto &one : accessibleDescendants(*view)) {
            const QString name = one->accessibilityLabel();
            if (role_ != QAccessible::NoRole && role_ != accessibleRole(*one))
                continue;
            // With an empty name the role alone decides, and without a role either, each
            // accessible descendant matches.
            if (name_.isEmpty() || name == name_)
                found.push_back(one);
            else if (name.contains(name_))
                partly.push_back(one);
        }
    }
    // One exact match in any of the trees drops the partial ones from all of them: where "Yes" and
    // "Yes, please" are shown, "Yes" finds just the first.
    return found.empty() ? partly : found;
}

QString ViewQuery::description() const
{
    QStringList parts;
    if (role_ != QAccessible::NoRole)
        parts << qAccessibleRoleString(role_);
    if (!name_.isEmpty())
        parts << u'"' + name_ + u'"';
    if (!identifier_.isEmpty())
        parts << "the view with identifier " + identifier_;
    return parts.join(' ');
}
