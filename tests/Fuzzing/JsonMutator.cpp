/*
 * Mutates fuzzer input as a JSON tree and not as bytes, so that it still parses afterwards.
 * LLVMFuzzerCustomMutator() parses the input, passes the tree through changed() and writes it back
 * into the same buffer. The overloads of changed() call one another: the one for a QVariant takes
 * containers apart, and those for a list or a map hand one element back to it.
 */
#include <QJsonDocument>

#include <cstring>
#include <random>

extern "C" size_t LLVMFuzzerMutate(uint8_t *data, size_t size, size_t maxSize);

namespace {

using Random = std::minstd_rand;

QVariant strangeValue(Random &random)
{
    // Values that are easy to misread: 2147483648.0 is one more than the largest 32-bit int,
    // 2027-02-30 is no date, and 0xd800 is half of a surrogate pair.
    static const QVariantList values{QVariant::fromValue(nullptr),
                                     true,
                                     false,
                                     0,
                                     1,
                                     -1,
                                     7,
                                     0.5,
                                     2147483648.0,
                                     -1e18,
                                     1e300,
                                     "",
                                     " ",
                                     "0",
                                     "-7",
                                     "12abc",
                                     "nan",
                                     "1e999",
                                     "a,b,,7",
                                     "2027-02-30",
                                     "25:61",
                                     "99999999999999999999",
                                     "<b>%1 {x} $1@</b>",
                                     "https://%zz/\\",
                                     "square60.html",
                                     QString(QChar(0xd800)),
                                     QString(300, u'7'),
                                     QVariantList(),
                                     QVariantMap()};
    return values[qsizetype(random() % size_t(values.size()))];
}

QVariant changed(const QVariant &value, Random &random);

// One element is changed, omitted or repeated.
QVariantList changed(QVariantList list, Random &random)
{
    // The list must not be empty, or the remainder would divide by zero. The caller checks this,
    // for maps too.
    const auto place = qsizetype(random() % size_t(list.size()));
    switch (random() % 8) {
    case 0: list.removeAt(place); break;
    case 1: list.insert(place, QVariant(list[place])); break;
    default: list[place] = changed(list[place], random);
    }
    return list;
}

QVariantMap changed(QVariantMap map, Random &random)
{
    const auto entry = std::next(map.begin(), qsizetype(random() % size_t(map.size())));
    switch (random() % 16) {
    case 0: map.erase(entry); break;
    case 1: *entry = std::next(map.begin(), qsizetype(random() % size_t(map.size()))).value(); break;
    default: *entry = changed(*entry, random);
    }
    return map;
}

QVariant changed(const QVariant &value, Random &random)
{
    // In five of six cases a container is entered, so changes reach deep values. Otherwise it is
    // wrapped or replaced as a whole.
    const bool stays = random() % 6 != 0;
    if (stays && value.typeId() == QMetaType::QVariantList && !value.toList().isEmpty())
        return changed(value.toList(), random);
    if (stays && value.typeId() == QMetaType::QVariantMap && !value.toMap().isEmpty())
        return changed(value.toMap(), random);
    // Predicates, key paths and visual formats have a syntax of their own.
    if (stays && value.typeId() == QMetaType::QString && random() % 2 == 0) {
        QByteArray text = value.toString().toUtf8();
        const auto size = size_t(text.size());
        // Leaves 16 bytes for growth: a text of 5 bytes gets a buffer of 21, which is then cut to
        // the returned length.
        text.resize(text.size() + 16);
        text.resize(qsizetype(LLVMFuzzerMutate(reinterpret_cast<uint8_t *>(text.data()), size, size_t(text.size()))));
        return QString::fromUtf8(text);
    }
    switch (random() % 8) {
    case 0: return QVariantList{value};
    case 1: return QVariantMap{{"value", value}};
    default: return strangeValue(random);
    }
}

} // namespace

// Random byte mutations rarely produce valid JSON.
extern "C" size_t LLVMFuzzerCustomMutator(uint8_t *data, size_t size, size_t maxSize, unsigned seed)
{
    Random random(seed);
    QVariant response =
        QJsonDocument::fromJson(QByteArray(reinterpret_cast<const char *>(data), qsizetype(size))).toVariant();
    if (!response.isValid())
        return LLVMFuzzerMutate(data, size, maxSize);
    for (size_t times = 1 + random() % 3; times > 0; --times)
        response = changed(response, random);
    const QByteArray text = QJsonDocument::fromVariant(response).toJson(QJsonDocument::Compact);
    // A document needs an array or an object at its root, so a root that became a number gives
    // empty text. Then, or if the text is too long, the input stays as it was.
    if (text.isEmpty() || size_t(text.size()) > maxSize)
        return size;
    std::memcpy(data, text.constData(), size_t(text.size()));
    return size_t(text.size());
}
