/*
 * Turns JSON values from layouts into variants of the type that an attribute expects.
 * attributeValue first picks a converter for colours, fonts, images and sizes by the exact type,
 * and otherwise checks that the JSON type fits the field's kind. Names of colours and fonts are
 * looked up in the tables of the shared host. An empty optional means that the value was refused.
 */
#include "ServerDrivenViews/Layouts/SSVAttributeValue.h"

#include "Platform/Controls/UIImage.h"
#include "Platform/Storage/Bundle.h"
#include "Platform/Views/UIScreen.h"
#include "ServerDrivenViews/SSVHost.h"

#include <QJsonArray>
#include <QRegularExpression>

namespace {

using AttributeValue = std::optional<QVariant>;

bool isLength(const QJsonValue &json)
{
    // The limits themselves are valid, and so are negative numbers down to -10000.
    return json.isDouble() && std::abs(json.toDouble()) <= SSVMaximumLength;
}

AttributeValue namedValue(const std::shared_ptr<const Object> &table, const QJsonValue &name)
{
    const Field *field = orEmpty(table).fields().find(name.toString().toStdString());
    return field ? AttributeValue(field->read(*table)) : std::nullopt;
}

AttributeValue colorValue(const QJsonValue &json)
{
    // The optional second group is the alpha: "#11223380" becomes "#80112233", and "#112233" stays
    // as it is. Text that doesn't match completely is looked up as a colour name.
    static const QRegularExpression hex(QRegularExpression::anchoredPattern("#([0-9a-fA-F]{6})([0-9a-fA-F]{2})?"));
    const QRegularExpressionMatch match = hex.match(json.toString());
    if (!match.hasMatch())
        return namedValue(SSVHost::shared().colors, json);
    // Qt has the alpha first.
    return QColor::fromString(u'#' + match.captured(2) + match.captured(1));
}

AttributeValue fontValue(const QJsonValue &json)
{
    const SSVHost &host = SSVHost::shared();
    if (!json.isObject())
        return namedValue(host.fonts, json);
    // {"icon": 24} asks for the icon font at size 24. A missing or non-numeric size reads as 0 and
    // is refused by the range check.
    const double size = json["icon"].toDouble();
    if (size < 1 || size > 200 || !host.iconFont)
        return {};
    return QVariant::fromValue(host.iconFont(size));
}

AttributeValue imageValue(const QJsonValue &json, const Bundle *images)
{
    if (!json.isString())
        return {};
    // The bundle passed in takes precedence over UIImage::named. A string is never refused here,
    // even if neither has the image.
    const UIImage own = images ? images->image(json.toString(), UIScreen::main().scale()) : QImage();
    return QVariant::fromValue(own.isNull() ? UIImage::named(json.toString()) : own);
}

AttributeValue sizeValue(const QJsonValue &json)
{
    if (json.toArray().size() != 2 || !isLength(json[0]) || !isLength(json[1]))
        return {};
    return QSizeF(json[0].toDouble(), json[1].toDouble());
}

} // namespace

std::optional<QVariant> attributeValue(const QJsonValue &json, FieldKind kind, QMetaType type, const Bundle *images)
{
    if (type == QMetaType::fromType<QColor>())
        return colorValue(json);
    if (type == QMetaType::fromType<UIFont>())
        return fontValue(json);
    if (type == QMetaType::fromType<UIImage>())
        return imageValue(json, images);
    if (type == QMetaType::fromType<QSizeF>())
        return sizeValue(json);

    // Kinds that aren't listed are refused. Integer and Number share the range check of isLength.
    const bool fits = kind == FieldKind::Flag                     ? json.isBool()
        : kind == FieldKind::Integer || kind == FieldKind::Number ? isLength(json)
        : kind == FieldKind::Text || kind == FieldKind::Address   ? json.isString()
                                                                  : kind == FieldKind::Map && json.isObject();
    return fits ? AttributeValue(json.toVariant()) : std::nullopt;
}
