/*
 * Calculates with the QVariants that layer fields hold: mixing two values, adding, subtracting,
 * and reading or replacing a named part. The type of the value picks the rule, and parts of a
 * rectangle are resolved by recursion into its origin or size. Parts of a transform go through
 * TransformParts, which takes the matrix apart and puts it together again.
 */
#include "Platform/Layers/Animation/LayerValues.h"

#include <QColor>
#include <QPainterPath>
#include <QTransform>

#include <cmath>
#include <numbers>

static double mix(double from, double to, double progress)
{
    // Progress may lie outside 0 to 1 and then extrapolates; differenceOfValues() relies on this
    // with -1.
    return from + (to - from) * progress;
}

static QPointF mix(QPointF from, QPointF to, double progress)
{
    return {mix(from.x(), to.x(), progress), mix(from.y(), to.y(), progress)};
}

// Interpolates rotation and scale, not matrix elements, so that a rotating view keeps its size.
static QTransform mix(const QTransform &from, const QTransform &to, double progress)
{
    const auto cells = [&](double (QTransform::*cell)() const) { return mix((from.*cell)(), (to.*cell)(), progress); };
    // The first matrix row is where the x axis goes, so its direction gives the angle and its
    // length the scale.
    const double fromAngle = std::atan2(from.m12(), from.m11()), toAngle = std::atan2(to.m12(), to.m11());
    const double fromScale = std::hypot(from.m11(), from.m12()), toScale = std::hypot(to.m11(), to.m12());
    // Holds for rotation with one scale for both axes: then the determinant equals the scale
    // squared. Mirrored, skewed, unevenly scaled and perspective transforms go through the cells
    // instead, as do those with equal angles.
    const bool turnsOnly = from.isAffine() && to.isAffine() && fromScale > 0 && toScale > 0 && fromAngle != toAngle
        && qFuzzyCompare(from.determinant(), fromScale * fromScale)
        && qFuzzyCompare(to.determinant(), toScale * toScale);
    if (turnsOnly) {
        // Takes the shorter way round. From 170 to -170 degrees the difference is -340, which
        // becomes 20, so halfway the angle is 180 and not 0. Mixing the cells between 0 and 180
        // degrees would shrink the view to nothing halfway.
        const double turn = std::remainder(toAngle - fromAngle, 2 * std::numbers::pi);
        const double angle = fromAngle + turn * progress, scale = mix(fromScale, toScale, progress);
        return {scale * std::cos(angle), scale * std::sin(angle), -scale * std::sin(angle),
                scale * std::cos(angle), cells(&QTransform::dx),  cells(&QTransform::dy)};
    }
    return {cells(&QTransform::m11), cells(&QTransform::m12), cells(&QTransform::m13),
            cells(&QTransform::m21), cells(&QTransform::m22), cells(&QTransform::m23),
            cells(&QTransform::m31), cells(&QTransform::m32), cells(&QTransform::m33)};
}

static QColor mix(const QColor &from, const QColor &to, double progress)
{
    // Treat a transparent colour as the other colour with zero alpha; fading from black would darken it.
    const QColor a = from.alpha() == 0 ? QColor(to.red(), to.green(), to.blue(), 0) : from;
    // Uses `a`, not `from`, so that two transparent colours end up with the same components.
    const QColor b = to.alpha() == 0 ? QColor(a.red(), a.green(), a.blue(), 0) : to;
    const auto part = [&](float (QColor::*of)() const) {
        // A progress outside 0 to 1 can push a component out of the range of a colour.
        return float(std::clamp(mix((a.*of)(), (b.*of)(), progress), 0.0, 1.0));
    };
    return QColor::fromRgbF(part(&QColor::redF), part(&QColor::greenF), part(&QColor::blueF), part(&QColor::alphaF));
}

static QPainterPath mix(const QPainterPath &from, const QPainterPath &to, double progress)
{
    // Points can be paired only if there are equally many. The kinds of the elements are taken
    // from `from`, so both paths should be built from the same sequence of lines and curves.
    if (from.elementCount() != to.elementCount())
        return progress < 0.5 ? from : to;
    QPainterPath path = from;
    for (int i = 0; i < path.elementCount(); ++i) {
        const QPointF point = mix(QPointF(from.elementAt(i)), QPointF(to.elementAt(i)), progress);
        path.setElementPositionAt(i, point.x(), point.y());
    }
    return path;
}

QVariant interpolated(const QVariant &from, const QVariant &to, double progress)
{
    // The type of `to` decides, and `from` is converted to it. A `from` that can't be converted
    // counts as the default value of that type, such as a point at 0, 0.
    const auto kind = to.typeId();
    if (kind == QMetaType::QPointF)
        return mix(from.toPointF(), to.toPointF(), progress);
    if (kind == QMetaType::QSizeF)
        return QSizeF(mix(from.toSizeF().width(), to.toSizeF().width(), progress),
                      mix(from.toSizeF().height(), to.toSizeF().height(), progress));
    if (kind == QMetaType::QRectF) {
        const QRectF a = from.toRectF(), b = to.toRectF();
        return QRectF(mix(a.topLeft(), b.topLeft(), progress),
                      QSizeF(mix(a.width(), b.width(), progress), mix(a.height(), b.height(), progress)));
    }
    if (kind == QMetaType::QTransform)
        return mix(from.value<QTransform>(), to.value<QTransform>(), progress);
    if (kind == QMetaType::QColor)
        return mix(from.value<QColor>(), to.value<QColor>(), progress);
    if (kind == qMetaTypeId<QPainterPath>())
        return QVariant::fromValue(mix(from.value<QPainterPath>(), to.value<QPainterPath>(), progress));
    // Elements are mixed one by one and may be lists themselves. Lists of different lengths switch
    // halfway.
    if (kind == QMetaType::QVariantList && from.toList().size() == to.toList().size()) {
        const QVariantList a = from.toList(), b = to.toList();
        QVariantList list;
        for (qsizetype i = 0; i < a.size(); ++i)
            list.append(interpolated(a[i], b[i], progress));
        return list;
    }
    // A bool would convert to a number as well, but has to stay a bool, so it is left to the
    // switch below.
    if (kind != QMetaType::Bool && to.canConvert<double>() && from.canConvert<double>())
        return mix(from.toDouble(), to.toDouble(), progress);
    return progress < 0.5 ? from : to;
}

QVariant sumOfValues(const QVariant &a, const QVariant &b)
{
    switch (b.typeId()) {
    case QMetaType::QPointF: return a.toPointF() + b.toPointF();
    case QMetaType::QSizeF: return a.toSizeF() + b.toSizeF();
    case QMetaType::QRectF: {
        const QRectF first = a.toRectF(), second = b.toRectF();
        return QRectF(first.topLeft() + second.topLeft(), first.size() + second.size());
    }
    // Qt multiplies from left to right, so `b` takes effect first and `a` on its result. The order
    // of the arguments matters here, unlike for the other types.
    case QMetaType::QTransform: return b.value<QTransform>() * a.value<QTransform>();
    default: return a.toDouble() + b.toDouble();
    }
}

QVariant differenceOfValues(const QVariant &a, const QVariant &b)
{
    // Chosen so that sumOfValues(difference, b) gives `a` again: b * (b inverted * a). This needs
    // a `b` that can be inverted.
    if (b.typeId() == QMetaType::QTransform)
        return b.value<QTransform>().inverted() * a.value<QTransform>();
    // Going from a zero value of the type to `b` with progress -1 negates `b`. For 7 and 3 this is
    // 0 + (3 - 0) * -1 = -3, and the sum is 4.
    return sumOfValues(a, interpolated(QVariant(b.metaType()), b, -1));
}

// A transform decomposed into scale, then rotation, then translation.
struct TransformParts
{
    // The order of declaration matters: the constructor calculates scaleY from scaleX, which must
    // be initialised by then.
    double x = 0, y = 0, scaleX = 1, scaleY = 1, angle = 0;

    // scaleX is a length and can't be negative, so a mirroring ends up in the sign of scaleY. A
    // flip in x is read as scaleX 1, scaleY -1 and a half turn, which gives the same matrix again.
    // Skew and perspective are lost. The second way to get scaleY avoids a division by zero.
    explicit TransformParts(const QTransform &from)
        : x(from.dx()), y(from.dy()), scaleX(std::hypot(from.m11(), from.m12())),
          scaleY(scaleX > 0 ? from.determinant() / scaleX : std::hypot(from.m21(), from.m22())),
          angle(std::atan2(from.m12(), from.m11()))
    {
    }

    QTransform transform() const
    {
        // With scaleX 2, scaleY 3 and a quarter turn the cells are 0, 2, -3, 0.
        return {scaleX * std::cos(angle),
                scaleX * std::sin(angle),
                -scaleY * std::sin(angle),
                scaleY * std::cos(angle),
                x,
                y};
    }
};

// Rotations about the x and y axes have no perspective: the view only narrows.
static double TransformParts::*transformComponent(std::string_view part)
{
    if (part == "translation.x")
        return &TransformParts::x;
    if (part == "translation.y")
        return &TransformParts::y;
    if (part == "scale.x")
        return &TransformParts::scaleX;
    if (part == "scale.y")
        return &TransformParts::scaleY;
    if (part == "rotation" || part == "rotation.z")
        return &TransformParts::angle;
    // Null also for "scale" and "translation", which cover two members and are handled by the
    // callers.
    return nullptr;
}

QVariant partOfValue(const QVariant &value, std::string_view part)
{
    if (part.empty())
        return value;
    if (value.typeId() == QMetaType::QTransform) {
        const TransformParts movement(value.value<QTransform>());
        if (const auto member = transformComponent(part))
            return movement.*member;
        // The two scales may differ, so a single number can only be their mean.
        if (part == "scale")
            return (movement.scaleX + movement.scaleY) / 2;
        // Other names, "rotation.x" and "rotation.y" among them, read as 0 because TransformParts
        // doesn't hold them.
        return part == "translation" ? QVariant(QPointF(movement.x, movement.y)) : QVariant(0.0);
    }
    if (value.typeId() == QMetaType::QRectF) {
        // "size.height" of a 100 by 50 rectangle becomes "height" of its size, which is 50.
        // Without a dot the rest is empty, and the recursion returns the whole origin or size.
        const size_t dot = part.find('.');
        const std::string_view rest = dot == part.npos ? std::string_view() : part.substr(dot + 1);
        const QRectF rect = value.toRectF();
        return partOfValue(part.substr(0, dot) == "origin" ? QVariant(rect.topLeft()) : QVariant(rect.size()), rest);
    }
    if (value.typeId() == QMetaType::QSizeF)
        return part == "width" ? value.toSizeF().width() : value.toSizeF().height();
    return part == "x" ? value.toPointF().x() : value.toPointF().y();
}

QVariant valueWithPart(const QVariant &value, std::string_view part, const QVariant &newPart)
{
    if (part.empty())
        return newPart;
    if (value.typeId() == QMetaType::QTransform) {
        // Taking the matrix apart lets one part be replaced while the others keep their values.
        TransformParts movement(value.value<QTransform>());
        if (const auto member = transformComponent(part)) {
            movement.*member = newPart.toDouble();
        } else if (part == "scale") {
            movement.scaleX = movement.scaleY = newPart.toDouble();
        } else if (part == "translation") {
            movement.x = newPart.toPointF().x();
            movement.y = newPart.toPointF().y();
        } else if (part == "rotation.x" || part == "rotation.y") {
            const Qt::Axis axis = part == "rotation.x" ? Qt::XAxis : Qt::YAxis;
            // There is no stored part to replace, so this rotation is put in front of the existing
            // transform. Setting it on a value that already has one adds to it.
            return QTransform().rotateRadians(newPart.toDouble(), axis) * value.value<QTransform>();
        }
        return movement.transform();
    }
    if (value.typeId() == QMetaType::QRectF) {
        const size_t dot = part.find('.');
        const std::string_view rest = dot == part.npos ? std::string_view() : part.substr(dot + 1);
        QRectF rect = value.toRectF();
        // Moving keeps the size: setting "origin.x" of (10, 20, 100, 50) to 30 gives (30, 20, 100,
        // 50).
        if (part.substr(0, dot) == "origin")
            rect.moveTopLeft(valueWithPart(rect.topLeft(), rest, newPart).toPointF());
        else
            rect.setSize(valueWithPart(rect.size(), rest, newPart).toSizeF());
        return rect;
    }
    if (value.typeId() == QMetaType::QSizeF) {
        QSizeF size = value.toSizeF();
        (part == "width" ? size.rwidth() : size.rheight()) = newPart.toDouble();
        return size;
    }
    QPointF point = value.toPointF();
    (part == "x" ? point.rx() : point.ry()) = newPart.toDouble();
    return point;
}
