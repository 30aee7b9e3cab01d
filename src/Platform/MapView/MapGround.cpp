#include "Platform/MapView/MapGround.h"

#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/MapView/MapAtlas.h"
#include "Platform/Text/TextLayout.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIScreen.h"

#include <QPainter>

#include <cmath>

static const DispatchQueue &drawing()
{
    static const DispatchQueue queue("map.drawing");
    return queue;
}

static int wholeZoom(const MapCamera &camera)
{
    return int(std::floor(camera.zoom() + 1e-6));
}

MapGround::MapGround(const QRectF &frame) : UIView(frame)
{
    setAutoresizingMask(FlexibleSize);
}

QString MapGround::defaultAccessibilityLabel() const
{
    return UIApplication::shared().systemText("Map");
}

void MapGround::setCamera(const MapCamera &camera)
{
    if (camera == camera_)
        return;
    camera_ = camera;
    setNeedsDisplay();
    drawAhead();
}

MapGround::Sheet MapGround::draw(const MapCamera &camera, double screenScale, const QString &language)
{
    // These two are leaked on purpose: the application may exit while they are in use.
    static MapAtlas &atlas = *new MapAtlas;
    static auto &names = *new std::unique_ptr<const MapNames>;
    Sheet sheet{camera, atlas.picture(camera, screenScale), language, {}};
    if (language.isEmpty())
        return sheet;
    if (!names || names->language() != language)
        names = std::make_unique<const MapNames>(language);
    sheet.names = names->within(camera.visibleRect(), wholeZoom(camera));
    return sheet;
}

// True if the rendered image has the right scale and extends beyond the view on all sides.
bool MapGround::isDrawn() const
{
    if (sheet_.camera.scale != camera_.scale || sheet_.language != UIApplication::shared().language())
        return false;
    const QPointF middle =
        camera_.pointFor(sheet_.camera.center) - QPointF(camera_.size.width(), camera_.size.height()) / 2;
    const QSizeF beyond = (sheet_.camera.size - camera_.size) / 2;
    return std::abs(middle.x()) <= beyond.width() / 2 && std::abs(middle.y()) <= beyond.height() / 2;
}

void MapGround::drawAhead()
{
    if (isDrawing_ || camera_.size.isEmpty() || isDrawn())
        return;
    isDrawing_ = true;
    // The first image is small and has no labels, so that it appears quickly; loading the names is slow.
    const bool isFirst = sheet_.picture.isNull();
    const QString language = isFirst ? QString() : UIApplication::shared().language();
    MapCamera wider = camera_;
    wider.size = (camera_.size * (isFirst ? 1 : 1.8)).toSize();
    const auto drawn = std::make_shared<Sheet>();
    drawing().async([=, self = Weak<MapGround>(this), screenScale = UIScreen::main().scale()] {
        *drawn = draw(wider, screenScale, language);
        DispatchQueue::main().async([=] {
            if (!self)
                return;
            self->sheet_ = std::move(*drawn);
            self->isDrawing_ = false;
            self->setNeedsDisplay();
            self->drawAhead();
        });
    });
}

void MapGround::drawRect(QPainter &painter, const QRectF &)
{
    painter.fillRect(bounds(), mapWaterColor);
    if (sheet_.picture.isNull())
        return;
    const double zoomed = camera_.scale / sheet_.camera.scale;
    QRectF place(QPointF(), sheet_.camera.size * zoomed);
    place.moveCenter(camera_.pointFor(sheet_.camera.center));
    if (zoomed == 1) {
        painter.drawImage(UIScreen::main().aligned(place.topLeft()), sheet_.picture);
    } else {
        const QRectF seen = place & bounds();
        const double pixels = sheet_.picture.devicePixelRatio() / zoomed;
        painter.drawImage(seen, sheet_.picture,
                          QRectF((seen.topLeft() - place.topLeft()) * pixels, seen.size() * pixels));
    }
    paintNames(painter);
}

void MapGround::paintNames(QPainter &painter) const
{
    constexpr double dot = 2, halo = 0.75;
    const QColor color(0x3e, 0x48, 0x53);
    const int zoom = wholeZoom(camera_);
    painter.setRenderHint(QPainter::Antialiasing);
    for (const MapName &name : sheet_.names) {
        if (name.minZoom > zoom)
            continue;
        const QPointF point = UIScreen::main().aligned(camera_.pointFor(name.place));
        if (!inset(bounds(), -100, -20).contains(point))
            continue;
        const bool isGreat = zoom - name.minZoom >= 2;
        const UIFont font = isGreat ? UIFont::systemFont(13, UIFontWeight::Semibold) : UIFont::systemFont(11);
        const TextLayout text(name.text, font);
        const QPointF origin(point.x() - text.size().width() / 2, point.y() + dot + 1);
        for (const QPointF &side : {QPointF(-halo, 0), QPointF(halo, 0), QPointF(0, -halo), QPointF(0, halo)})
            text.paint(painter, origin + side, Qt::white);
        text.paint(painter, origin, color);
        painter.setPen(QPen(Qt::white, 1));
        painter.setBrush(color);
        painter.drawEllipse(point, dot, dot);
    }
}
