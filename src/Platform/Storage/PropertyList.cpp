/*
 * Converts between property list bytes and QVariant trees, reading the binary and XML formats and
 * writing the binary one. BinaryReader starts at the trailer and follows references recursively
 * from the top object, while XmlReader descends through the elements in document order.
 * BinaryWriter walks the tree once, numbering objects as it meets them, and then appends
 * containers, offset table and trailer. In all three a failure deep in the recursion only sets a
 * lasting error state, which the outermost method checks before it hands out a result. The
 * PropertyList functions turn that into an Error.
 */
#include "Platform/Storage/PropertyList.h"

#include "Platform/Storage/FileWriting.h"

#include <QXmlStreamReader>
#include <QtEndian>

#include <bit>
#include <cmath>

namespace {

// Bounds the recursion of both readers and of the writer. In a binary file it also stops an array
// that refers to itself.
constexpr int maxDepth = 500;
constexpr int trailerSize = 32;
constexpr char magic[] = "bplist00";

// The high four bits give the kind and the low four a size or width, so 0x53 is ASCII text of
// three characters. False, True and Date are complete bytes and are compared as a whole.
enum Marker : quint8 {
    False = 0x08,
    True = 0x09,
    Integer = 0x10,
    Real = 0x20,
    Date = 0x33,
    Data = 0x40,
    Ascii = 0x50,
    Utf16 = 0x60,
    Uid = 0x80,
    Array = 0xA0,
    Dictionary = 0xD0,
};

// Binary dates are stored as seconds from this moment, negative for earlier ones.
const QDateTime &referenceDate()
{
    static const QDateTime start(QDate(2001, 1, 1), QTime(0, 0), Qt::UTC);
    return start;
}

// There is no QVariant type for this kind, so it becomes a map with one entry. The writer treats
// such a map like any other dictionary.
QVariant uid(quint64 value)
{
    return QVariantMap{{"CF$UID", value}};
}

// Parses the binary format: numbered objects, an offset table, and a trailer that locates the table.
class BinaryReader
{
public:
    // Keeps a pointer into the bytes without copying them, so they must outlive the reader.
    explicit BinaryReader(const QByteArray &bytes)
        : bytes_(reinterpret_cast<const uchar *>(bytes.constData())), size_(quint64(bytes.size()))
    {
    }

    std::optional<QVariant> read()
    {
        // Header and trailer take 8 + 32 = 40 bytes. With fewer than 32 the unsigned subtraction
        // below would wrap around.
        if (size_ < trailerSize + sizeof magic - 1)
            return {};
        const quint64 trailer = size_ - trailerSize;
        offsetSize_ = bytes_[trailer + 6];
        referenceSize_ = bytes_[trailer + 7];
        count_ = number(trailer + 8, 8);
        const quint64 top = number(trailer + 16, 8);
        table_ = number(trailer + 24, 8);
        // The widths are checked first because the count check divides by one of them. Dividing
        // avoids the overflow that count_ * offsetSize_ could have: with the trailer at 100, the
        // table at 90 and offsets of 2 bytes, up to 5 objects fit.
        if (offsetSize_ < 1 || offsetSize_ > 8 || referenceSize_ < 1 || referenceSize_ > 8 || table_ > trailer
            || count_ > (trailer - table_) / offsetSize_)
            return {};
        // Each reference takes at least one byte, so far more objects than bytes means an exponentially expanding tree.
        allowance_ = 16 * size_;
        QVariant root = object(top, 0);
        // The root may be a partly built tree, so the flag decides and not the value.
        return damaged_ ? std::nullopt : std::optional(root);
    }

private:
    // Reads a big-endian number: the bytes 01 02 give 258. It checks no bounds, so callers must
    // have done that, and a width above 8 would lose the leading bytes.
    quint64 number(quint64 at, quint64 width) const
    {
        quint64 value = 0;
        for (quint64 i = 0; i < width; ++i)
            value = value << 8 | bytes_[at + i];
        return value;
    }

    // Returns an invalid value, so that a caller can set the flag and return in one expression.
    QVariant damaged()
    {
        damaged_ = true;
        return {};
    }

    // Tells whether `count` items of `width` bytes fit between `at` and the offset table, where
    // the objects end. The division keeps huge counts from overflowing: with the table at 100 and
    // `at` at 90, five items of 2 bytes fit and six do not. The width must not be 0.
    bool holds(quint64 at, quint64 count, quint64 width = 1)
    {
        if (at <= table_ && count <= (table_ - at) / width)
            return true;
        damaged_ = true;
        return false;
    }

    QVariant object(quint64 index, int depth)
    {
        // The allowance falls with each visit and not with each distinct object, since an object
        // that is referenced twice is also parsed twice. When it is used up the flag is set, so
        // later calls stop at the first condition and the wrapped counter no longer matters.
        if (damaged_ || index >= count_ || depth > maxDepth || allowance_-- == 0)
            return damaged();
        // Within bounds, because index is below count_ and read() has checked that the whole table
        // ends before the trailer.
        quint64 at = number(table_ + index * offsetSize_, offsetSize_);
        if (!holds(at, 1))
            return {};
        const quint8 marker = bytes_[at++];
        const quint8 kind = marker & 0xF0;
        quint64 size = marker & 0x0F;
        if (marker == False || marker == True)
            return marker == True;
        // The low bits are the exponent of the width: 0x13 means 2^3 = 8 bytes.
        if (kind == Integer)
            return holds(at, 1 << size) ? integer(at, 1 << size) : QVariant();
        // Other widths match no case further down and end as damaged.
        if (kind == Real && (size == 2 || size == 3))
            return holds(at, 1 << size) ? real(at, 1 << size) : QVariant();
        if (marker == Date)
            return holds(at, 8) ? date(real(at, 8).toDouble()) : QVariant();
        // Here the low bits are the byte count minus one, so 0x80 is followed by one byte.
        if (kind == Uid)
            return size < 8 && holds(at, size + 1) ? uid(number(at, size + 1)) : damaged();

        if (size == 0x0F) { // the size follows as a separate integer
            if (!holds(at, 1))
                return {};
            // For the bytes 5F 10 14 the width is 1 << 0 = 1 and the size 0x14, which means 20
            // characters starting two bytes further on.
            const quint64 width = 1 << (bytes_[at] & 0x0F);
            if ((bytes_[at] & 0xF0) != Integer || width > 8 || !holds(at + 1, width))
                return damaged();
            size = number(at + 1, width);
            at += 1 + width;
        }
        switch (kind) {
        case Data: return holds(at, size) ? QByteArray(start(at), qsizetype(size)) : QVariant();
        case Ascii: return holds(at, size) ? QString::fromUtf8(start(at), qsizetype(size)) : QVariant();
        // The size counts UTF-16 units of two bytes, not bytes.
        case Utf16: return holds(at, size, 2) ? utf16(at, size) : QVariant();
        case Array: return holds(at, size, referenceSize_) ? list(at, size, depth) : QVariant();
        // Each entry takes two references, one for the key and one for the value.
        case Dictionary: return holds(at, size, 2 * referenceSize_) ? map(at, size, depth) : QVariant();
        }
        return damaged();
    }

    const char *start(quint64 at) const { return reinterpret_cast<const char *>(bytes_ + at); }

    QVariant integer(quint64 at, quint64 width)
    {
        if (width > 16)
            return damaged();
        if (width == 16) {
            const qulonglong low = number(at + 8, 8);
            // Only a value above the signed range comes out as qulonglong. In the other cases the
            // low half is taken as signed, so sixteen bytes of FF give -1.
            return number(at, 8) == 0 && low > qulonglong(INT64_MAX) ? QVariant(low) : QVariant(qlonglong(low));
        }
        return qlonglong(number(at, width)); // narrower integers are unsigned
    }

    QVariant real(quint64 at, quint64 width) const
    {
        return width == 4 ? double(std::bit_cast<float>(quint32(number(at, 4)))) : std::bit_cast<double>(number(at, 8));
    }

    QVariant date(double seconds)
    {
        const double milliseconds = std::round(seconds * 1000);
        // Written as a negation so that NaN, for which each such comparison is false, is caught
        // too. The bound, more than 30,000 years either way, keeps the conversion to qint64 in
        // range.
        if (!(std::abs(milliseconds) < 1e15))
            return damaged();
        return referenceDate().addMSecs(qint64(milliseconds));
    }

    QString utf16(quint64 at, quint64 size) const
    {
        QString text(qsizetype(size), Qt::Uninitialized);
        qFromBigEndian<char16_t>(bytes_ + at, qsizetype(size), text.data());
        return text;
    }

    quint64 reference(quint64 at, quint64 index) const { return number(at + index * referenceSize_, referenceSize_); }

    QVariantList list(quint64 at, quint64 size, int depth)
    {
        QVariantList list;
        // The size comes from the file, but object() has already checked that this many references
        // fit into it, so the reservation is bounded by the file's size.
        list.reserve(qsizetype(size));
        for (quint64 i = 0; i < size && !damaged_; ++i)
            list.append(object(reference(at, i), depth + 1));
        return list;
    }

    QVariantMap map(quint64 at, quint64 size, int depth)
    {
        QVariantMap map;
        for (quint64 i = 0; i < size && !damaged_; ++i) {
            // All keys come before all values: with three entries, entry 0 has its key at
            // reference 0 and its value at reference 3. If a key occurs twice, the later entry
            // wins.
            const QVariant key = object(reference(at, i), depth + 1);
            if (key.typeId() != QMetaType::QString)
                damaged_ = true;
            map.insert(key.toString(), object(reference(at, size + i), depth + 1));
        }
        return map;
    }

    const uchar *const bytes_;
    const quint64 size_;
    // table_ is also the end of the object area, and allowance_ is the number of objects that may
    // still be visited.
    quint64 offsetSize_ = 0, referenceSize_ = 0, count_ = 0, table_ = 0, allowance_ = 0;
    bool damaged_ = false;
};

// Each method starts with the parser on a start element and leaves it at the matching end element.
// The loops rely on this, as readNextStartElement() returns false at the end of the enclosing
// element.
class XmlReader
{
public:
    explicit XmlReader(const QByteArray &bytes) : xml_(bytes) {}

    std::optional<QVariant> read()
    {
        if (!xml_.readNextStartElement() || xml_.name() != u"plist" || !xml_.readNextStartElement())
            return {};
        QVariant root = element(0);
        // Besides rejecting a second root, this reads on to the closing tag, so that a document
        // cut off before it is noticed.
        if (xml_.readNextStartElement())
            xml_.raiseError();
        return xml_.hasError() ? std::nullopt : std::optional(root);
    }

private:
    QVariant element(int depth)
    {
        // Copied, because the parser's name changes once it moves on to the element's text.
        const QString kind = xml_.name().toString();
        if (depth > maxDepth)
            return damaged();
        if (kind == "dict")
            return map(depth);
        if (kind == "array")
            return list(depth);
        // Reading the text raises an error at a child element, so containers must be handled
        // before this.
        const QString text = xml_.readElementText();
        if (kind == "string")
            return text;
        if (kind == "true" || kind == "false")
            return kind == "true";
        // Characters outside the Base64 alphabet are skipped, so the text may be wrapped and
        // indented.
        if (kind == "data")
            return QByteArray::fromBase64(text.toLatin1());
        bool valid = false;
        if (kind == "real") {
            const double number = text.trimmed().toDouble(&valid);
            return valid ? number : damaged();
        }
        if (kind == "integer") {
            // Base 0 also accepts a prefix, so 0x1F gives 31. Only what does not fit here is tried
            // as unsigned, such as 9223372036854775808.
            const qlonglong number = text.trimmed().toLongLong(&valid, 0);
            if (valid)
                return number;
            const qulonglong large = text.trimmed().toULongLong(&valid, 0);
            return valid ? large : damaged();
        }
        // An element name that matched nothing above gets an invalid date here and so counts as
        // damaged.
        const QDateTime date = kind == "date" ? QDateTime::fromString(text.trimmed(), Qt::ISODate) : QDateTime();
        return date.isValid() ? date.toUTC() : damaged();
    }

    QVariantMap map(int depth)
    {
        QVariantMap map;
        while (xml_.readNextStartElement()) {
            // Keys and values must alternate. After a mismatch the map may hold wrong entries, but
            // read() then discards the whole tree.
            if (xml_.name() != u"key")
                damaged();
            const QString key = xml_.readElementText();
            if (!xml_.readNextStartElement())
                damaged();
            map.insert(key, element(depth + 1));
        }
        return map;
    }

    QVariantList list(int depth)
    {
        QVariantList list;
        while (xml_.readNextStartElement())
            list.append(element(depth + 1));
        return list;
    }

    // Uses the parser's own error state, so that read() finds syntax errors and unsuitable content
    // with one check.
    QVariant damaged()
    {
        xml_.raiseError();
        return {};
    }

    QXmlStreamReader xml_;
};

// Scalars are written immediately. Containers are written last, when the object count and so the reference width are
// known.
class BinaryWriter
{
public:
    // Returns an empty array if the tree contains an unsupported type.
    QByteArray write(const QVariant &root)
    {
        // The root is added first and so becomes object 0, the number that the trailer names as
        // the top object.
        add(root, 0);
        if (refused_)
            return {};
        const int referenceSize = widthOf(offsets_.size());
        for (const Container &container : containers_) {
            // Replaces the provisional offset that begin() recorded when the container was met.
            offsets_[container.object] = quint64(file_.size());
            appendSize(container.marker, container.size);
            const Index count = container.marker == Dictionary ? 2 * container.size : container.size;
            for (Index i = 0; i < count; ++i)
                append(references_[container.firstReference + i], referenceSize);
        }
        const quint64 table = quint64(file_.size());
        // The table lies behind all objects, so a width that can hold its position can hold each
        // offset.
        const int offsetSize = widthOf(table);
        for (const quint64 offset : offsets_)
            append(offset, offsetSize);
        // The trailer's fields add up to 6 + 1 + 1 + 3 * 8 = 32 bytes, at the positions where
        // BinaryReader::read() looks for them.
        file_ += QByteArray(6, 0);
        file_ += char(offsetSize);
        file_ += char(referenceSize);
        append(offsets_.size(), 8);
        append(0, 8);
        append(table, 8);
        return file_;
    }

private:
    using Index = quint32; // of an object or a reference

    // A list or map whose bytes are still to be written. Its references start at firstReference in
    // references_; for a map, `size` counts entries, so there are twice as many references.
    struct Container
    {
        Marker marker;
        Index object, size, firstReference;
    };

    // Gives only powers of two, which appendInteger() needs for its exponent: 255 takes 1 byte,
    // 256 takes 2 and 65536 takes 4.
    static int widthOf(quint64 largest)
    {
        return largest < 1 << 8 ? 1 : largest < 1 << 16 ? 2 : largest < 1ull << 32 ? 4 : 8;
    }

    void append(quint64 number, int width)
    {
        const quint64 bigEndian = qToBigEndian(number);
        // Takes the last `width` bytes of the big-endian form, so 258 with width 2 becomes 01 02.
        file_.append(reinterpret_cast<const char *>(&bigEndian) + 8 - width, width);
    }

    // The marker holds the exponent of the width: four bytes give 0x12. A negative number arrives
    // as a huge unsigned one, takes eight bytes and is thus read back with its sign.
    void appendInteger(quint64 number)
    {
        const int width = widthOf(number);
        file_ += char(Integer | std::countr_zero(unsigned(width)));
        append(number, width);
    }

    // Eight-byte integers are read as signed.
    void appendUnsigned(quint64 number)
    {
        if (number <= quint64(INT64_MAX))
            return appendInteger(number);
        // Exponent 4 means sixteen bytes. The upper half of zeros marks the value as positive.
        file_ += char(Integer | 4);
        append(0, 8);
        append(number, 8);
    }

    void appendReal(quint8 marker, double number)
    {
        file_ += char(marker);
        append(std::bit_cast<quint64>(number), 8);
    }

    void appendSize(Marker marker, size_t size)
    {
        // A size of exactly 15 needs the long form as well, because 0x0F in the low bits announces
        // a separate integer.
        if (size < 0x0F) {
            file_ += char(marker | size);
        } else {
            file_ += char(marker | 0x0F);
            appendInteger(size);
        }
    }

    void appendDate(const QDateTime &date)
    {
        // The bytes written for an invalid date do not matter, as write() discards the file once
        // refused_ is set.
        refused_ |= !date.isValid();
        appendReal(Date, double(referenceDate().msecsTo(date)) / 1000);
    }

    // Gives the next object its number, which is its index in offsets_. For a scalar it must be
    // called directly before the marker is written.
    Index begin()
    {
        offsets_.push_back(quint64(file_.size()));
        return Index(offsets_.size() - 1);
    }

    Index addText(const QString &text)
    {
        // Equal texts share one object, so a key used by 100 maps is stored once and referenced
        // 100 times.
        const auto known = texts_.constFind(text);
        if (known != texts_.constEnd())
            return *known;
        const Index object = begin();
        texts_.insert(text, object);
        if (std::ranges::all_of(text, [](QChar character) { return character.unicode() < 0x80; })) {
            appendSize(Ascii, size_t(text.size()));
            file_ += text.toLatin1();
        } else {
            appendSize(Utf16, size_t(text.size()));
            for (const QChar character : text)
                append(character.unicode(), 2);
        }
        return object;
    }

    Index add(const QVariant &value, int depth)
    {
        // Handled before begin(), since a text that is already known must not get a new number.
        if (value.typeId() == QMetaType::QString)
            return addText(value.toString());
        const Index object = begin();
        refused_ |= depth > maxDepth;
        if (refused_)
            return object;
        switch (value.typeId()) {
        case QMetaType::Bool: file_ += char(value.toBool() ? True : False); break;
        case QMetaType::Char:
        case QMetaType::SChar:
        case QMetaType::UChar:
        case QMetaType::Short:
        case QMetaType::UShort:
        case QMetaType::Int:
        case QMetaType::UInt:
        case QMetaType::Long:
        case QMetaType::LongLong: appendInteger(quint64(value.toLongLong())); break;
        case QMetaType::ULong:
        case QMetaType::ULongLong: appendUnsigned(value.toULongLong()); break;
        case QMetaType::Float:
        case QMetaType::Double: appendReal(Real | 3, value.toDouble()); break;
        case QMetaType::QByteArray:
            appendSize(Data, size_t(value.toByteArray().size()));
            file_ += value.toByteArray();
            break;
        case QMetaType::QDate: appendDate(value.toDate().startOfDay(Qt::UTC)); break;
        case QMetaType::QDateTime: appendDate(value.toDateTime()); break;
        case QMetaType::QStringList:
        case QMetaType::QVariantList: addList(object, value.toList(), depth); break;
        case QMetaType::QVariantMap: addMap(object, value.toMap(), depth); break;
        // This also refuses an invalid QVariant, as the format written here has no null.
        default: refused_ = true;
        }
        return object;
    }

    // Reserves a contiguous range for the container's references.
    Index addContainer(Marker marker, Index object, Index size, Index references)
    {
        const auto first = Index(references_.size());
        containers_.push_back({marker, object, size, first});
        // Resized before the children are added, so that nested containers put their ranges behind
        // this one.
        references_.resize(first + references);
        return first;
    }

    void addList(Index object, const QVariantList &list, int depth)
    {
        const auto size = Index(list.size());
        Index reference = addContainer(Array, object, size, size);
        // The right side is evaluated first, so the element is looked up only after add() may have
        // reallocated references_.
        for (const QVariant &element : list)
            references_[reference++] = add(element, depth + 1);
    }

    void addMap(Index object, const QVariantMap &map, int depth)
    {
        const auto size = Index(map.size());
        Index reference = addContainer(Dictionary, object, size, 2 * size);
        // Keys fill the first half of the range and values the second: with three entries starting
        // at 10, the first key is at 10 and its value at 13.
        for (auto entry = map.begin(); entry != map.end(); ++entry, ++reference) {
            references_[reference] = addText(entry.key());
            references_[reference + size] = add(*entry, depth + 1);
        }
    }

    // Starts with the header, so that file_.size() is directly an offset from the start of the
    // file.
    QByteArray file_{magic};
    std::vector<quint64> offsets_; // of each object
    std::vector<Container> containers_;
    std::vector<Index> references_;
    QHash<QString, Index> texts_;
    bool refused_ = false;
};

} // namespace

QVariant PropertyList::read(const QByteArray &bytes, Error *error)
{
    // Whatever lacks the binary prefix is tried as XML, so empty input is reported as damaged.
    const auto tree = bytes.startsWith("bplist0") ? BinaryReader(bytes).read() : XmlReader(bytes).read();
    if (!tree && error)
        *error = Error(errorDomain, Damaged, {{"message", "The data is not a valid property list"}});
    return tree.value_or(QVariant());
}

QVariant PropertyList::readFile(const QString &path, Error *error)
{
    const QByteArray bytes = ::readFile(path, error);
    // Only a null array counts as a failed read. An empty one goes on to read().
    return bytes.isNull() ? QVariant() : read(bytes, error);
}

QByteArray PropertyList::write(const QVariant &tree, Error *error)
{
    const QByteArray bytes = BinaryWriter().write(tree);
    // A successful result holds at least header and trailer, so null can only mean a refused tree.
    if (bytes.isNull() && error)
        *error = Error(errorDomain, NotAPropertyList, {{"message", "Unsupported value type for a property list"}});
    return bytes;
}

Error PropertyList::writeFile(const QString &path, const QVariant &tree)
{
    Error error;
    const QByteArray bytes = write(tree, &error);
    // The file is touched only after the whole tree has been converted.
    return error ? error : replaceFile(path, bytes);
}
