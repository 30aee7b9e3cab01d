/*
 * Walks a view tree and replaces texts that look like tags by their translations. The tag first
 * found in a property is attached to the view, and later walks translate from it, not from the
 * text on display. A lookup tries the component's package, then the host's function, and falls
 * back to the tag itself if there is no such function.
 */
#include "ServerDrivenViews/Layouts/SSVLocalization.h"

#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Text/SpokenText.h"
#include "Platform/TextInput/UITextField.h"
#include "ServerDrivenViews/Layouts/SSVLocalizationLoader.h"
#include "ServerDrivenViews/SSVHost.h"
#include "ServerDrivenViews/Views/SSVCollapse.h"
#include "ServerDrivenViews/Views/SSVContainerView.h"

#include <QRegularExpression>

namespace {

struct OriginalTags
{
    QString text, placeholder, accessibilityLabel;
};

// Nothing if the property doesn't come from a tag.
std::optional<QString> localizedValue(UIView &view, QString OriginalTags::*property, const QString &current,
                                      const QString &componentName)
{
    // Once a tag is stored, the current text no longer matters; it is examined only to discover a
    // tag.
    QString tag = orEmpty(view.attachedIfAny<OriginalTags>()).*property;
    if (tag.isEmpty()) {
        if (!isTranslatableString(current))
            return {};
        tag = view.attached<OriginalTags>().*property = current;
    }
    if (const QString text = SSVLocalizationLoader::shared().translatedString(tag, componentName); !text.isNull())
        return text;
    const auto &localizedString = SSVHost::shared().localizedString;
    return localizedString ? localizedString(tag) : tag;
}

} // namespace

bool isTranslatableString(const QString &text)
{
    // The whole text must match: "no_mail_title" does, but "No_mail" and "_title" don't. The
    // search for an underscore spares ordinary texts the regular expression.
    static const QRegularExpression pattern(QRegularExpression::anchoredPattern("[a-z0-9]+_[a-z_0-9]+"));
    return text.contains(u'_') && pattern.match(text).hasMatch();
}

void localizeText(UIView &view, const QString &componentName)
{
    const auto localized = [&](QString OriginalTags::*property, const QString &current, const UIFont &font) {
        return isIconFont(font.familyName()) ? std::nullopt : localizedValue(view, property, current, componentName);
    };
    if (auto *label = dynamic_cast<UILabel *>(&view)) {
        if (const auto text = localized(&OriginalTags::text, label->text(), label->font()))
            label->setText(*text);
    } else if (auto *button = dynamic_cast<UIButton *>(&view)) {
        if (const auto title = localized(&OriginalTags::text, button->title(), button->titleLabel()->font()))
            button->setTitle(*title);
    } else if (auto *field = dynamic_cast<UITextField *>(&view)) {
        if (const auto text = localized(&OriginalTags::text, field->text(), field->font()))
            field->setText(*text);
        if (const auto text = localized(&OriginalTags::placeholder, field->placeholder(), field->font()))
            field->setPlaceholder(*text);
    }
    // An accessibility label that only repeats an untranslated text must keep following that text.
    const QString spoken = view.accessibilityLabel();
    // Fetched after the texts were handled, because that may have attached the tags just now.
    const OriginalTags &tags = orEmpty(view.attachedIfAny<OriginalTags>());
    if (spoken != tags.text && spoken != tags.placeholder) {
        if (const auto text = localizedValue(view, &OriginalTags::accessibilityLabel, spoken, componentName))
            view.setAccessibilityLabel(*text);
    }

    // This also holds for the view that the walk starts from: called on a component itself, it
    // leaves everything beneath it untranslated.
    if (dynamic_cast<SSVContainerView *>(&view) || dynamic_cast<UITextField *>(&view))
        return;
    // Collapsed subviews are listed apart from subviews() and would otherwise keep showing their
    // tags.
    for (const auto *subviews : {&view.subviews(), &collapsedSubviews(view)}) {
        for (const auto &subview : *subviews)
            localizeText(*subview, componentName);
    }
}
