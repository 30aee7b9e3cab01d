#include "UI/ServerDrivenViews/DesignSystemValues.h"

#include "Platform/Foundation/Fields.h"
#include "UI/DesignSystem/NamedStyles.h"

namespace {

// Looks the style up on every read, because fonts follow the preferred text size.
struct StyleFields
{
    template <class T>
    StyleFields(const QStringList &styles, std::optional<T> (*named)(const QString &))
    {
        names.reserve(size_t(styles.size()));
        std::vector<Field> fields;
        for (const QString &style : styles) {
            const auto read = [named, style](const Object &) { return QVariant::fromValue(*named(style)); };
            fields.push_back({names.emplace_back(style.toStdString()), fieldType<T>, read, {}, {}});
        }
        table = Fields().with(std::move(fields));
    }

    std::vector<std::string> names; // a field doesn't own its name
    Fields table;
};

} // namespace

const Fields &TypeScaleValues::fields() const
{
    static const StyleFields fonts(typeScaleNames(), fontNamed);
    return fonts.table;
}

const Fields &PaletteValues::fields() const
{
    static const StyleFields colors(paletteNames(), colorNamed);
    return colors.table;
}
