#include "Support/AccessibleControls.h"

#include "Platform/Accessibility/AccessibilityTree.h"
#include "Platform/Foundation/TypeName.h"

#include <QRegularExpression>

static bool showsTagOrPlaceholder(const QString &text)
{
    // A tag stands alone, unlike the part of an address or of a file's path.
    static const QRegularExpression pattern(
        R"re((?<![\w./@?&=-])[a-z]+[a-z0-9]*(_[a-z0-9]+)+(?![\w./@=-])|\$[1-9][@df]|\{\w+\})re");
    return pattern.match(text).hasMatch();
}

// The icon fonts use the code points of scripts that no shipped language has.
static bool hasIconGlyph(const QString &text)
{
    return std::ranges::any_of(text, [](QChar character) {
        return (character >= QChar(0xA000) && character <= QChar(0xD7FF))
            || character.category() == QChar::Other_PrivateUse;
    });
}

// The classes around a view, which lead to the code that should name it.
static QString position(const UIView &view)
{
    QStringList classes;
    for (const UIView *around = &view; around && classes.size() < 5; around = around->superview())
        classes << typeName(typeid(*around));
    return classes.join(" in ");
}

AccessibleControls::AccessibleControls()
{
    for (const UIView *window : accessibleWindows()) {
        for (const auto &view : accessibleDescendants(*window)) {
            all_.push_back(AccessibleView::of(*view));
            ids_.push_back(all_.back()->id());
            if (view->isAccessibilityElement() && !all_.back()->actionNames().isEmpty()
                && !all_.back()->state().disabled)
                usable_.push_back(all_.back());
        }
    }
}

AccessibleControls::~AccessibleControls()
{
    // Elements whose views have been destroyed since are gone already.
    for (const QAccessible::Id id : ids_)
        QAccessible::deleteAccessibleInterface(id);
}

QStringList AccessibleControls::texts() const
{
    QStringList texts;
    for (const AccessibleView *element : all_) {
        for (const auto kind : {QAccessible::Name, QAccessible::Value})
            texts << element->text(kind);
    }
    texts.removeAll(QString());
    return texts;
}

QStringList AccessibleControls::faults() const
{
    QStringList faults;
    for (const AccessibleView *element : all_) {
        const QString name = element->text(QAccessible::Name);
        if (name.isEmpty() && element->view()->isAccessibilityElement() && !element->actionNames().isEmpty())
            faults << "a control without a name: " + position(*element->view());
        if (hasIconGlyph(name))
            faults << "a name with a glyph of an icon font: " + position(*element->view());
        for (const QString &text : {name, element->text(QAccessible::Description)}) {
            if (showsTagOrPlaceholder(text))
                faults << QString("an untranslated text: \"%1\" in %2").arg(text, position(*element->view()));
        }
    }
    return faults;
}
