/*
 * Turns decoded JSON into typed members and back into plain dictionaries. fillFromJSON() insists
 * on a dictionary, fillFromDictionary() walks the field table beside it, and valueOfKind() picks
 * the converter for the field's kind, recursing through lists, maps and nested wrappers. An
 * invalid QVariant means "no usable value": the member is left alone, and parsing fails only if
 * the field is required. asDictionary() goes the other way and leaves dates as they are, which is
 * why moment() accepts them.
 */
#include "Core/DataModel/Responses/RZJSONWrapper.h"

#include "Core/Support/Dates/Dates.h"
#include "Core/Support/TypedValues.h"
#include "Core/Support/WebURL.h"

static QVariant valueOfKind(const FieldType &type, const QVariantMap &json, const QString &key);

template <class T>
static QVariant variantOrNull(const std::optional<T> &value)
{
    return value ? QVariant::fromValue(*value) : QVariant();
}

// Where absent and zero differ, the whole string must be a number.
static QVariant exactNumber(const QVariant &value)
{
    // A value that is already numeric passes through unchanged.
    if (!isText(value))
        return isNumber(value) ? value : QVariant();
    const QString text = value.toString().trimmed();
    const bool isFraction = text.contains('.') || text.contains('e', Qt::CaseInsensitive);
    bool isExact = false;
    // "1.5" and "1e3" become doubles, "-3" a signed integer and "42" an unsigned one, which leaves
    // room for ids above the signed 64-bit maximum. "12abc" and an empty string give no value.
    const QVariant number = isFraction ? QVariant(text.toDouble(&isExact))
        : text.startsWith('-')         ? QVariant(text.toLongLong(&isExact))
                                       : QVariant(text.toULongLong(&isExact));
    return isExact ? number : QVariant();
}

static QVariant cleanText(const QVariantMap &json, const QString &key)
{
    // Text made only of whitespace counts as missing, so it can't satisfy a required field.
    const QString text = stringForKey(json, key).trimmed();
    return text.isEmpty() ? QVariant() : QVariant(text);
}

// Accepts a Unix timestamp, a string or a saved date.
static QVariant moment(const QVariantMap &json, const QString &key)
{
    const QVariant value = json.value(key);
    if (value.typeId() == QMetaType::QDateTime || value.typeId() == QMetaType::QDate)
        return value;
    QDateTime moment;
    if (!isNumber(value))
        moment = dateFromJSONString(stringForKey(json, key));
    else if (const auto milliseconds = numberValue<qint64>(value.toDouble() * 1000); *milliseconds != 0)
        moment = QDateTime::fromMSecsSinceEpoch(*milliseconds, Qt::UTC);
    return moment.isValid() ? QVariant(moment) : QVariant();
}

static QVariant address(const QVariantMap &json, const QString &key)
{
    // Lets through a URL that is already typed instead of parsing it again.
    if (const QVariant value = json.value(key); value.typeId() == QMetaType::QUrl)
        return value;
    const QUrl url = webURL(QUrl(stringForKey(json, key), QUrl::StrictMode));
    return url.isEmpty() ? QVariant() : QVariant(url);
}

static QVariant filledObject(const FieldType &type, const QVariantMap &json)
{
    // The object is discarded if filling fails, so a nested wrapper that lacks a required field
    // never appears half filled.
    const std::shared_ptr<Object> object = type.make ? type.make() : nullptr;
    auto *wrapper = dynamic_cast<RZJSONWrapper *>(object.get());
    return wrapper && wrapper->fillFromJSON(json) ? QVariant::fromValue(object) : QVariant();
}

static QVariant listOfTexts(const QVariantMap &json, const QString &key)
{
    QStringList texts;
    // An actual list gives a valid result even when it ends up empty. Entries that aren't text are
    // dropped, but blank ones stay as empty strings.
    if (const auto elements = objectForKey<QVariantList>(json, key)) {
        for (const QVariant &element : *elements) {
            if (isText(element))
                texts += element.toString().trimmed();
        }
        return texts;
    }
    // A lone string stands for a list of one: "pool " gives ["pool"]. A blank one gives no value.
    const QVariant single = json.value(key);
    if (isText(single) && !single.toString().trimmed().isEmpty())
        texts += single.toString().trimmed();
    return texts.isEmpty() ? QVariant() : QVariant(texts);
}

static QVariant list(const FieldType &element, const QVariantMap &json, const QString &key)
{
    if (element.kind == FieldKind::Text)
        return listOfTexts(json, key);
    const auto dictionaries = arrayOfDictsOrSingleDictForKey(json, key);
    if (!dictionaries)
        return {};
    QVariantList elements;
    elements.reserve(dictionaries->size());
    for (const QVariantMap &dictionary : *dictionaries) {
        // Map elements stay raw dictionaries, while others are built as objects. One that fails is
        // skipped, so a bad entry doesn't cost the whole list.
        const QVariant value = element.kind == FieldKind::Map ? dictionary : filledObject(element, dictionary);
        if (value.isValid())
            elements += value;
    }
    return elements;
}

static QVariant map(const FieldType *element, const QVariantMap &json, const QString &key)
{
    const auto dictionary = objectForKey<QVariantMap>(json, key);
    if (!element)
        return variantOrNull(dictionary);
    QVariantMap values;
    // A missing dictionary has no keys, so the loop that dereferences it never runs and the result
    // is an empty map.
    for (const QString &each : dictionary.value_or(QVariantMap()).keys()) {
        if (const QVariant value = valueOfKind(*element, *dictionary, each); value.isValid())
            values.insert(values.end(), each, value);
    }
    return values;
}

static QVariant valueOfKind(const FieldType &type, const QVariantMap &json, const QString &key)
{
    switch (type.kind) {
    case FieldKind::Flag:
        // An optional member must tell "absent" from 0, so it takes the strict conversion; the
        // others can fall back to their defaults.
        return type.isOptional ? exactNumber(json.value(key)) : variantOrNull(boolNumberForKey(json, key));
    case FieldKind::Integer:
        return type.isOptional ? exactNumber(json.value(key)) : variantOrNull(longLongNumberForKey(json, key));
    case FieldKind::Number:
        return type.isOptional ? exactNumber(json.value(key)) : variantOrNull(doubleNumberForKey(json, key));
    case FieldKind::Text: return cleanText(json, key);
    case FieldKind::Day:
    case FieldKind::Moment: return moment(json, key);
    case FieldKind::Address: return address(json, key);
    case FieldKind::Object: {
        const auto dictionary = objectForKey<QVariantMap>(json, key);
        return dictionary ? filledObject(type, *dictionary) : QVariant();
    }
    case FieldKind::List: return type.element ? list(*type.element, json, key) : QVariant();
    case FieldKind::Map: return map(type.element, json, key);
    // These kinds have no JSON form here, so such a field keeps its default, or fails the parse if
    // it is required.
    case FieldKind::Data:
    case FieldKind::Other: break;
    }
    return {};
}

bool RZJSONWrapper::fillFromJSON(const QVariant &json)
{
    // The type check comes first, so null, a list or a scalar is rejected before the virtual call.
    return json.typeId() == QMetaType::QVariantMap && fillFromDictionary(json.toMap());
}

bool RZJSONWrapper::fillFromDictionary(const QVariantMap &json)
{
    // Both are sorted by key, and most responses omit many fields.
    auto entry = json.begin();
    for (const Field &field : fields().all()) {
        // Advances through both sequences once. If the table were unsorted, say "title" before
        // "hotel_id", the entry would already have passed "hotel_id" and that field would be
        // skipped silently.
        while (entry != json.end() && entry.key() < field.key)
            ++entry;
        const bool isThere = entry != json.end() && entry.key() == field.key;
        // An absent required field goes on to the conversion below, where it can fail the parse.
        if (!isThere && !field.isRequired)
            continue;
        const QVariant value = valueOfKind(field.type, json, field.key);
        const bool isFilled = value.isValid() && field.write(*this, value);
        // Fields written earlier stay written, so the object must not be used after a false
        // result.
        if (field.isRequired && !isFilled)
            return false;
    }
    return true;
}

std::optional<QVariantList> RZJSONWrapper::elementsOfJSON(const QVariant &json)
{
    // A single dictionary is treated as a list with one element.
    if (json.typeId() == QMetaType::QVariantMap)
        return QVariantList{json};
    return json.typeId() == QMetaType::QVariantList ? std::optional(json.toList()) : std::nullopt;
}

static QVariant asPlainData(const QVariant &value)
{
    if (value.typeId() == QMetaType::QVariantList) {
        QVariantList elements = value.toList();
        std::ranges::transform(elements, elements.begin(), asPlainData);
        return elements;
    }
    if (value.typeId() == QMetaType::QVariantMap) {
        QVariantMap entries = value.toMap();
        // Iterating a QVariantMap yields its values, so the keys stay as they are.
        std::ranges::transform(entries, entries.begin(), asPlainData);
        return entries;
    }
    if (value.typeId() == QMetaType::QUrl)
        return value.toUrl().toString(QUrl::FullyEncoded); // property lists have no URLs
    // The temporary shared_ptr ends with this statement, but the one inside value keeps the object
    // alive for the next line.
    const auto *wrapper = dynamic_cast<const RZJSONWrapper *>(value.value<std::shared_ptr<Object>>().get());
    return wrapper ? wrapper->asDictionary() : value;
}

static bool isEmptyValue(const QVariant &value)
{
    switch (value.typeId()) {
    case QMetaType::QString:
    case QMetaType::QDate:
    case QMetaType::QDateTime:
    // An invalid date has an empty string form, so it is left out as empty text is. Numbers and
    // flags take the default branch, which keeps 0 and false.
    case QMetaType::QUrl: return value.toString().isEmpty();
    default: return !value.isValid();
    }
}

QVariantMap RZJSONWrapper::asDictionary() const
{
    QVariantMap dictionary;
    for (const Field &field : fields().all()) {
        if (const QVariant value = field.read(*this); !isEmptyValue(value))
            dictionary.insert(field.key, asPlainData(value));
    }
    return dictionary;
}
