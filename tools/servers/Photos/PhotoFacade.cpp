/*
 * Designs house fronts from a seed and paints them flat, with y growing downwards. of() settles
 * style, colours and proportions; paint() then layers the wall, the upper windows, the entrance
 * floor with its sign and last the cornice, each over what came before. Random details come from
 * generators seeded by the house seed, so a facade looks alike each time it is painted. The
 * painter has to arrive scaled to metres, since pens and offsets here are small fractions of a
 * unit.
 */
#include "servers/Photos/PhotoFacade.h"

#include "servers/Photos/PhotoStage.h"
#include "servers/World/WorldRandom.h"

#include <QPainterPath>

PhotoFacade PhotoFacade::of(quint64 seed, FacadeStyle style)
{
    // One row for each FacadeStyle in the order of the enum, as the style is the row index. QColor
    // ignores the alpha of these values and makes them opaque.
    constexpr QRgb walls[][4] = {{0xe9dfcc, 0xdccdb4, 0xf0e8da, 0xd5c7b0},
                                 {0x9c5a44, 0xb0694c, 0x84503f, 0xc08a68},
                                 {0xd9dcdd, 0xb7a58e, 0x5d666b, 0xe8e4dc},
                                 {0xf6efe2, 0xe8b878, 0xdf9a72, 0xf3d9a6},
                                 {0xa8743f, 0x8d5c34, 0xc08a55, 0xe9dec9}};
    constexpr QRgb shutters[] = {0x5d7f8f, 0x6f8f6a, 0x3f5f78, 0xa35a44, 0x8aa6a0, 0x4c5b4a};
    WorldRandom rng(seed);
    PhotoFacade facade;
    facade.style = style;
    facade.wall = QColor(walls[int(style)][rng.below(4)]);
    facade.shutters = QColor(shutters[rng.below(std::size(shutters))]);
    facade.roof = style == FacadeStyle::Southern ? QColor(0xb8694a)
        : style == FacadeStyle::Wooden           ? QColor(0x5a4438)
                                                 : QColor(0x6b7480);
    // The order of draws matters: another one in between changes the bays, and so the width, that
    // existing seeds give.
    facade.floors = style == FacadeStyle::Modern ? 5 + rng.below(4)
        : style == FacadeStyle::Wooden           ? 3
                                                 : 3 + rng.below(3);
    facade.bays = 4 + rng.below(4);
    facade.bay = rng.between(2.3, 2.9);
    facade.seed = seed;
    return facade;
}

void PhotoFacade::paint(QPainter &painter, bool isNight) const
{
    // Streams 1, 2 and 3 of the house seed serve this method, the wall and the entrance, so a
    // further draw in one leaves the others as they were.
    WorldRandom rng(WorldRandom::seed(seed, 1));
    paintWall(painter);
    const double w = style == FacadeStyle::Modern ? bay * 0.74 : bay * 0.42;
    const double h = style == FacadeStyle::Modern ? storey * 0.68 : storey * 0.6;
    // Floors count from the top, and the lowest storey is left to paintEntrance().
    for (int floor = 0; floor < floors - 1; ++floor) {
        for (int column = 0; column < bays; ++column) {
            // With a bay of 2.6, a window that is not Modern is 1.09 wide with 0.75 of wall on
            // either side, room for shutters that reach out 0.52.
            const QRectF window(column * bay + (bay - w) / 2, 0.6 + floor * storey + storey * 0.2, w, h);
            // Lit or not is drawn by day too, though it only shows at night. The number floor * 20
            // + column stays unique as long as a house has at most 20 bays.
            paintWindow(painter, window, rng.chance(0.55), isNight,
                        WorldRandom::seed(seed, quint64(floor * 20 + column)));
        }
        const bool hasBand = style == FacadeStyle::Stone || style == FacadeStyle::Southern;
        if (hasBand) {
            // The band lies on the line between two storeys, the first at 0.6 + 3.2 = 3.8, with
            // its shadow just under it.
            painter.fillRect(QRectF(-0.06, 0.6 + (floor + 1) * storey - 0.05, width() + 0.12, 0.16), lit(wall, 1.15));
            painter.fillRect(QRectF(0, 0.6 + (floor + 1) * storey + 0.11, width(), 0.06), QColor(60, 46, 40, 60));
        }
    }
    paintEntrance(painter, isNight);
    // Cornice, and the shadow it throws.
    painter.fillRect(QRectF(-0.2, 0, width() + 0.4, 0.35),
                     style == FacadeStyle::Wooden ? lit(roof, 0.9) : lit(wall, 1.2));
    // The shadow fades out at 1.1, above the first windows, which begin at 0.6 + 0.2 * 3.2 = 1.24.
    QLinearGradient eaves(0, 0.35, 0, 1.1);
    eaves.setColorAt(0, QColor(40, 30, 44, 110));
    eaves.setColorAt(1, QColor(40, 30, 44, 0));
    painter.fillRect(QRectF(0, 0.35, width(), 0.75), eaves);
}

void PhotoFacade::paintWall(QPainter &painter) const
{
    const QRectF whole(0, 0, width(), height());
    // This colour stays visible in the joints of bricks and boards, and is the whole pattern for
    // Modern and Southern.
    painter.fillRect(whole, wall);
    WorldRandom rng(WorldRandom::seed(seed, 2));
    painter.setPen(Qt::NoPen);
    if (style == FacadeStyle::Brick) {
        // Each brick leaves 0.02 of its 0.8 by 0.22 cell open as mortar. Intersecting with the
        // whole wall cuts the last ones at the edge.
        for (double y = 0; y < height(); y += 0.22) {
            for (double x = 0; x < width(); x += 0.8)
                painter.fillRect(QRectF(x, y, 0.78, 0.2) & whole, lit(wall, rng.between(0.9, 1.12)));
        }
    } else if (style == FacadeStyle::Wooden) {
        for (double y = 0; y < height(); y += 0.24)
            painter.fillRect(QRectF(0, y, width(), 0.22), lit(wall, rng.between(0.9, 1.08)));
    } else if (style == FacadeStyle::Stone) {
        // Only the ground storey gets courses, each 0.46 of stone and 0.04 of joint.
        for (double y = height() - storey; y < height(); y += 0.5) {
            painter.fillRect(QRectF(0, y, width(), 0.46), lit(wall, 0.95));
            painter.fillRect(QRectF(0, y + 0.46, width(), 0.04), lit(wall, 0.8));
        }
    }
    QLinearGradient weather(0, 0, 0, height());
    weather.setColorAt(0, QColor(255, 244, 220, 40));
    weather.setColorAt(1, QColor(70, 50, 50, 50));
    painter.fillRect(whole, weather);
}

// Layers run from the wall outwards, so the frame covers the curtains' edges and the flowers cover
// the sill. The parameter `seed` belongs to one window and hides the house's member of that name.
void PhotoFacade::paintWindow(QPainter &painter, const QRectF &window, bool isLit, bool isNight, quint64 seed) const
{
    WorldRandom rng(seed);
    const bool isModern = style == FacadeStyle::Modern;
    const QColor frame = isModern      ? QColor(60, 64, 70)
        : style == FacadeStyle::Wooden ? lit(wall, 0.6)
                                       : QColor(244, 240, 232);
    if (!isModern)
        painter.fillRect(window.adjusted(-0.12, -0.12, 0.12, 0.12),
                         lit(wall, style == FacadeStyle::Brick ? 1.35 : 1.14));
    QLinearGradient glass(window.topLeft(), window.bottomRight());
    if (isNight && isLit) {
        glass.setColorAt(0, QColor(255, 226, 160));
        glass.setColorAt(1, QColor(250, 178, 92));
    } else if (isNight) {
        glass.setColorAt(0, QColor(42, 52, 78));
        glass.setColorAt(1, QColor(26, 30, 48));
    } else {
        // One share for both stops keeps the reflection consistent across the pane; a higher one
        // gives a brighter sky.
        const double sky = rng.between(0, 0.5);
        glass.setColorAt(0, towards(QColor(118, 146, 168), QColor(206, 224, 236), sky));
        glass.setColorAt(0.5, towards(QColor(70, 88, 104), QColor(150, 176, 196), sky));
        glass.setColorAt(1, QColor(58, 70, 84));
    }
    painter.fillRect(window, glass);
    if (rng.chance(0.6)) { // curtains half drawn
        const QColor cloth = isNight && isLit ? QColor(255, 214, 150, 200) : QColor(240, 234, 224, isNight ? 40 : 170);
        // Each curtain takes 12 to 30 % of the width, so at least 40 % stays open in the middle.
        const double w = window.width() * rng.between(0.12, 0.3);
        painter.fillRect(QRectF(window.left(), window.top(), w, window.height()), cloth);
        painter.fillRect(QRectF(window.right() - w, window.top(), w, window.height()), cloth);
    }
    painter.setBrush(Qt::NoBrush);
    painter.setPen(QPen(frame, 0.09, Qt::SolidLine, Qt::SquareCap, Qt::MiterJoin));
    painter.drawRect(window);
    painter.setPen(QPen(frame, 0.05));
    painter.drawLine(QPointF(window.center().x(), window.top()), QPointF(window.center().x(), window.bottom()));
    if (!isModern)
        painter.drawLine(QPointF(window.left(), window.top() + window.height() * 0.3),
                         QPointF(window.right(), window.top() + window.height() * 0.3));
    // Without this the flowers' ellipses would be outlined with the pen of the bars.
    painter.setPen(Qt::NoPen);
    painter.fillRect(QRectF(window.left() - 0.15, window.bottom() + 0.06, window.width() + 0.3, 0.1), lit(frame, 0.92));

    // The house seed decides here, not the window's, so all windows of a Stone house agree: odd
    // seeds have shutters, even ones none.
    const bool hasShutters = style == FacadeStyle::Southern || style == FacadeStyle::Wooden
        || (style == FacadeStyle::Stone && this->seed % 2);
    if (hasShutters) {
        // Each shutter is 0.42 wide and ends 0.1 short of the window.
        for (const double x : {window.left() - 0.52, window.right() + 0.1}) {
            painter.fillRect(QRectF(x, window.top(), 0.42, window.height()), shutters);
            for (double y = window.top() + 0.08; y < window.bottom() - 0.05; y += 0.11)
                painter.fillRect(QRectF(x + 0.05, y, 0.32, 0.035), lit(shutters, 0.72));
        }
    }
    // Wooden houses have flowers at every window; elsewhere each shuttered window draws for them
    // on its own.
    if (style == FacadeStyle::Wooden || (hasShutters && rng.chance(0.45))) { // flowers
        const QColor blossoms[] = {QColor(206, 62, 74), QColor(232, 128, 150), QColor(250, 214, 120)};
        painter.fillRect(QRectF(window.left() - 0.1, window.bottom() - 0.02, window.width() + 0.2, 0.2),
                         QColor(120, 82, 58));
        for (int flower = 0; flower < 26; ++flower) {
            // Numbers divisible by 3 are blossoms, 9 of the 26; the other 17 are leaves.
            painter.setBrush(flower % 3 ? lit(QColor(86, 122, 66), rng.between(0.8, 1.2)) : blossoms[rng.below(3)]);
            painter.drawEllipse(
                QPointF(window.left() + window.width() * rng.fraction(), window.bottom() - rng.between(-0.05, 0.22)),
                0.08, 0.07);
        }
    }
}

void PhotoFacade::paintEntrance(QPainter &painter, bool isNight) const
{
    WorldRandom rng(WorldRandom::seed(seed, 3));
    const double top = height() - storey + 0.3;
    // Five bays put the door in column 2, the middle; four also give 2, just right of the centre.
    const int door = bays / 2;
    const QColor light = isNight ? QColor(255, 206, 128) : QColor(150, 128, 108);
    for (int column = 0; column < bays; ++column) {
        // The door opening is 3.2 - 0.65 = 2.55 high and ends exactly on the ground; the others
        // are 2.05 high and stop 0.5 above it.
        const QRectF opening(column * bay + 0.3, top + 0.35, bay - 0.6, storey - (column == door ? 0.65 : 1.15));
        QPainterPath shape;
        if (style == FacadeStyle::Southern) {
            shape.moveTo(opening.left(), opening.bottom());
            shape.lineTo(opening.left(), opening.top() + 0.5);
            // The control point lies above the opening, but the curve goes only halfway towards it
            // and peaks 0.5 * 0.5 - 0.5 * 0.45 = 0.025 below the top.
            shape.quadTo(opening.center().x(), opening.top() - 0.45, opening.right(), opening.top() + 0.5);
            shape.lineTo(opening.bottomRight());
        } else {
            shape.addRect(opening);
        }
        QLinearGradient inside(opening.topLeft(), opening.bottomLeft());
        inside.setColorAt(0, lit(light, isNight ? 1.2 : 1.25));
        inside.setColorAt(1, lit(light, 0.62));
        painter.setPen(QPen(lit(wall, 0.72), 0.1));
        painter.setBrush(inside);
        painter.drawPath(shape);
        if (column == door) {
            painter.setPen(Qt::NoPen);
            painter.fillRect(QRectF(opening.center().x() - 0.62, opening.top() + 0.5, 1.24, opening.height() - 0.5),
                             lit(shutters, 0.75));
            // Two panes of 0.46 with 0.08 between them make it a double door.
            painter.fillRect(QRectF(opening.center().x() - 0.5, opening.top() + 0.62, 0.46, opening.height() * 0.5),
                             lit(light, 1.1));
            painter.fillRect(QRectF(opening.center().x() + 0.04, opening.top() + 0.62, 0.46, opening.height() * 0.5),
                             lit(light, 1.1));
        } else if (rng.chance(0.7)) { // an awning
            painter.setPen(Qt::NoPen);
            const double stripe = opening.width() / 6;
            for (int i = 0; i < 6; ++i)
                painter.fillRect(QRectF(opening.left() + i * stripe, opening.top() - 0.1, stripe, 0.62),
                                 i % 2 ? QColor(250, 244, 234) : shutters);
            painter.fillRect(QRectF(opening.left(), opening.top() + 0.52, opening.width(), 0.16),
                             QColor(30, 20, 30, 70));
        }
    }
    if (sign.isEmpty())
        return;
    // A font's pixel size is a whole number, too coarse when a unit is a metre, so the text
    // becomes a large outline that is scaled.
    QPainterPath letters;
    QFont font(QStringLiteral("Inter"));
    font.setPixelSize(100); // scaled down by 100 when painted
    font.setLetterSpacing(QFont::AbsoluteSpacing, 22);
    letters.addText(0, 0, font, sign);
    const QRectF bounds = letters.boundingRect();
    // A long sign shrinks to leave 0.5 m at each end. On a front of 13 m, letters 2000 wide give
    // 12 / 2000 = 0.006, which wins over 0.0068.
    const double scale = std::min(0.0068, (width() - 1) / bounds.width());
    painter.save();
    // Subtracting the scaled centre of the bounds centres the letters; y sets their baseline, as
    // the outline starts at 0.
    painter.translate(width() / 2 - bounds.center().x() * scale, top + 0.12);
    painter.scale(scale, scale);
    painter.setPen(Qt::NoPen);
    if (isNight) {
        painter.setBrush(QColor(255, 190, 110, 90));
        painter.drawRoundedRect(bounds.adjusted(-30, -30, 30, 30), 30, 30);
    }
    painter.setBrush(isNight                                                           ? QColor(255, 240, 206)
                         : style == FacadeStyle::Brick || style == FacadeStyle::Wooden ? QColor(248, 236, 210)
                                                                                       : lit(wall, 0.42));
    painter.drawPath(letters);
    painter.restore();
}
