/*
 * Builds the rows of keys for a keyboard type, plane and language, and turns them into frames for
 * a given size. The constructor picks the rows; placesIn() then derives the width of one unit from
 * the widest row and places row after row with placeRow(). Widths are relative to a letter key,
 * and a width of 0 means that the key shares what its row has left. Frames are computed on each
 * call, so one arrangement can serve several sizes.
 */
#include "Platform/TextInput/Keyboard/KeyboardArrangement.h"

#include "Platform/Foundation/Device.h"
#include "Platform/TextInput/Keyboard/KeyboardLanguage.h"

#include <QLocale>

#include <numeric>

using enum KeyAction;
using Row = std::vector<KeyboardKey>;

static Row writing(const char16_t *signs, double width = 1)
{
    Row row;
    for (const QChar sign : QStringView(signs))
        row.push_back({Write, width, sign});
    return row;
}

static Row framed(KeyAction first, Row row)
{
    // Both outer keys have width 0, so they split the space beside the signs equally.
    row.insert(row.begin(), {first});
    row.push_back({Delete});
    return row;
}

static KeyboardRows padRows(UIKeyboardType type, const KeyboardLanguage &language)
{
    // A None key with a width still fills its cell, which keeps the 0 in the middle column.
    KeyboardKey corner{None, 1};
    if (type == UIKeyboardType::DecimalPad)
        corner = {Write, 1, QLocale(language.code).decimalPoint()};
    else if (type == UIKeyboardType::PhonePad)
        corner = {Write, 1, "+"};
    return {writing(u"123"), writing(u"456"), writing(u"789"), {corner, {Write, 1, "0"}, {Delete}}};
}

static KeyboardRows letterRows(const KeyboardLanguage &language)
{
    KeyboardRows rows{writing(language.rows[0]), writing(language.rows[1]), writing(language.rows[2])};
    // In English, seven letters leave 3 of 10 units, so Shift and Delete get 1.5 each. Without
    // capitals, Delete takes the whole rest.
    if (language.hasCapitals)
        rows[2].insert(rows[2].begin(), {Shift});
    rows[2].push_back({Delete});
    return rows;
}

static KeyboardRows signRows(KeyboardPlane plane)
{
    // Five signs of 1.4 take 7 of 10 units, which leaves 1.5 for each outer key, as in the English
    // letter rows.
    const Row punctuation = writing(u".,?!'", 1.4);
    if (plane == KeyboardPlane::Numbers)
        return {writing(u"1234567890"), writing(u"-/:;()$&@\""), framed(Symbols, punctuation)};
    return {writing(u"[]{}#%^*+="), writing(u"_\\|~<>€£¥•"), framed(Numbers, punctuation)};
}

static Row lastRow(UIKeyboardType type, KeyboardPlane plane, bool hasSeveralLanguages)
{
    constexpr double narrow = 1.25, wide = 2.5;
    // From the letters this key leads to the numbers, from both sign planes back to the letters.
    Row row{{plane == KeyboardPlane::Letters ? Numbers : Letters, narrow}};
    if (hasSeveralLanguages)
        row.push_back({NextLanguage, narrow});
    // The three address keys replace the space bar and split its room equally.
    if (type == UIKeyboardType::URL)
        row.insert(row.end(), {{Write, 0, "."}, {Write, 0, "/"}, {Write, 0, ".com"}});
    else
        row.push_back({Space});
    if (type == UIKeyboardType::EmailAddress)
        row.insert(row.end(), {{Write, 1, "@"}, {Write, 1, "."}});
    row.push_back({Return, wide});
    if (Device::isTablet())
        row.push_back({Dismiss, narrow});
    return row;
}

KeyboardArrangement::KeyboardArrangement(const UITextInputTraits &traits, KeyboardPlane plane,
                                         const KeyboardLanguage &language, bool hasSeveralLanguages)
{
    const UIKeyboardType type = traits.keyboardType;
    isPad_ =
        type == UIKeyboardType::NumberPad || type == UIKeyboardType::DecimalPad || type == UIKeyboardType::PhonePad;
    // A pad has neither planes nor a last row, so plane and hasSeveralLanguages don't matter here.
    if (isPad_) {
        rows_ = padRows(type, language);
        return;
    }
    rows_ = plane == KeyboardPlane::Letters ? letterRows(language) : signRows(plane);
    rows_.push_back(lastRow(type, plane, hasSeveralLanguages));
}

static void placeRow(const Row &row, const QRectF &area, double unit, std::vector<KeyboardArrangement::Place> &places)
{
    double spare = area.width();
    for (const KeyboardKey &key : row)
        spare -= key.width * unit;
    // Without sharing keys the row is centred: nine letters in a width of ten units start half a
    // unit in. With them the row starts at the left edge and fills the area.
    const auto sharing = std::ranges::count(row, 0, &KeyboardKey::width);
    double x = area.left() + (sharing ? 0 : spare / 2);
    for (const KeyboardKey &key : row) {
        const double width = key.width > 0 ? key.width * unit : spare / double(sharing);
        places.push_back({key, {x, area.top(), width, area.height()}, {}});
        x += width;
    }
}

std::vector<KeyboardArrangement::Place> KeyboardArrangement::placesIn(const QSizeF &size) const
{
    // Short layouts keep the unit of a ten-key row, while a longer row, such as the eleven keys of
    // German, makes all keys narrower. As no row exceeds the widest, the spare room in placeRow()
    // doesn't go negative.
    double widest = isPad_ ? 3 : 10;
    for (const Row &row : rows_)
        widest = std::max(widest, std::accumulate(row.begin(), row.end(), 0.0, [](double sum, const KeyboardKey &key) {
                              return sum + key.width;
                          }));
    const double side = isPad_ ? 0 : size.width() * 0.008;
    const double unit = (size.width() - 2 * side) / widest, height = size.height() / double(rows_.size());
    std::vector<Place> places;
    for (size_t i = 0; i < rows_.size(); ++i)
        placeRow(rows_[i], {side, height * double(i), size.width() - 2 * side, height}, unit, places);
    // Only the face shrinks. The cells still adjoin, so a touch in a gap hits a key.
    const double gap = std::min(unit * 0.08, 6.0), rowGap = height * 0.1;
    for (Place &place : places)
        place.face = isPad_ ? place.cell : place.cell.adjusted(gap, rowGap, -gap, -rowGap);
    return places;
}
