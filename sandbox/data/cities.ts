/*
 * Turns a hand-written table of Indian states and their cities into a flat list of location
 * records. Each name becomes one record whose ids come from positions alone, the state's and the
 * city's, so the order of the table is the numbering. The list is built once, when the module
 * loads, and both the lookup by name and the short list of popular places read from it. They hand
 * out the same objects, not copies, so a change to one record shows wherever it is used.
 */
import type {CityEntry} from '../../src/store/signUpFields'

/**
 * The order of the keys gives state_id, counted from 1, and the order of all names gives the
 * city's ids. Andhra Pradesh is state 1 with cities 1 to 16, so Itanagar, the first city of state
 * 2, gets city_id 17 and location_id 1017. A city added in the middle moves the ids of all cities
 * after it. Names are split at a comma and one space; with another separator two cities would end
 * up in one name.
 */
const STATES: Record<string, string> = {
  'Andhra Pradesh':
    'Visakhapatnam, Vijayawada, Guntur, Tirupati, Kakinada, Nellore, Rajahmundry, Kurnool, Anantapur, Eluru, Ongole, Chittoor, Kadapa, Vizianagaram, Srikakulam, Machilipatnam',
  'Arunachal Pradesh': 'Itanagar, Naharlagun',
  Assam: 'Guwahati, Silchar, Dibrugarh, Jorhat, Tezpur, Nagaon, Tinsukia, Bongaigaon',
  Bihar:
    'Patna, Gaya, Bhagalpur, Muzaffarpur, Darbhanga, Purnia, Begusarai, Arrah, Katihar, Munger, Chapra, Samastipur, Hajipur',
  Chandigarh: 'Chandigarh',
  Chhattisgarh: 'Raipur, Bhilai, Bilaspur, Durg, Korba, Rajnandgaon, Raigarh, Jagdalpur, Ambikapur',
  Delhi: 'New Delhi, Delhi',
  Goa: 'Panaji, Margao, Vasco da Gama, Mapusa, Ponda',
  Gujarat:
    'Ahmedabad, Surat, Vadodara, Rajkot, Bhavnagar, Jamnagar, Gandhinagar, Anand, Junagadh, Nadiad, Morbi, Mehsana, Bharuch, Vapi, Navsari, Bhuj',
  Haryana:
    'Gurugram, Faridabad, Panipat, Ambala, Rohtak, Hisar, Karnal, Sonipat, Yamunanagar, Panchkula, Bhiwani, Sirsa, Rewari, Kurukshetra',
  'Himachal Pradesh': 'Shimla, Solan, Dharamshala, Mandi, Kullu, Hamirpur, Una',
  'Jammu and Kashmir': 'Srinagar, Jammu, Anantnag, Baramulla, Udhampur, Kathua',
  Jharkhand: 'Ranchi, Jamshedpur, Dhanbad, Bokaro, Hazaribagh, Deoghar, Giridih, Ramgarh',
  Karnataka:
    'Bengaluru, Mysuru, Mangaluru, Hubballi, Belagavi, Davanagere, Ballari, Udupi, Shivamogga, Tumakuru, Vijayapura, Kalaburagi, Hassan, Bidar, Raichur, Mandya',
  Kerala:
    'Kochi, Thiruvananthapuram, Kozhikode, Thrissur, Kollam, Kannur, Kottayam, Palakkad, Alappuzha, Malappuram, Kasaragod, Pathanamthitta, Idukki',
  Ladakh: 'Leh, Kargil',
  'Madhya Pradesh':
    'Indore, Bhopal, Jabalpur, Gwalior, Ujjain, Sagar, Rewa, Satna, Ratlam, Dewas, Chhindwara, Khandwa, Vidisha, Singrauli',
  Maharashtra:
    'Mumbai, Pune, Nagpur, Nashik, Thane, Aurangabad, Solapur, Kolhapur, Amravati, Navi Mumbai, Sangli, Akola, Jalgaon, Latur, Nanded, Ahmednagar, Satara, Chandrapur, Dhule, Ratnagiri, Wardha',
  Manipur: 'Imphal',
  Meghalaya: 'Shillong, Tura',
  Mizoram: 'Aizawl',
  Nagaland: 'Kohima, Dimapur',
  Odisha: 'Bhubaneswar, Cuttack, Rourkela, Berhampur, Sambalpur, Puri, Balasore, Baripada, Jharsuguda, Angul',
  Puducherry: 'Puducherry',
  Punjab:
    'Ludhiana, Amritsar, Jalandhar, Patiala, Bathinda, Mohali, Hoshiarpur, Pathankot, Moga, Phagwara, Firozpur',
  Rajasthan:
    'Jaipur, Jodhpur, Kota, Udaipur, Ajmer, Bikaner, Alwar, Sikar, Bhilwara, Bharatpur, Sri Ganganagar, Pali, Chittorgarh, Jhunjhunu, Jaisalmer, Pilani',
  Sikkim: 'Gangtok',
  'Tamil Nadu':
    'Chennai, Coimbatore, Madurai, Tiruchirappalli, Salem, Tirunelveli, Vellore, Erode, Thanjavur, Thoothukudi, Dindigul, Hosur, Karur, Nagercoil, Kanchipuram, Tiruppur, Cuddalore, Namakkal',
  Telangana:
    'Hyderabad, Warangal, Nizamabad, Karimnagar, Khammam, Ramagundam, Mahbubnagar, Nalgonda, Siddipet',
  Tripura: 'Agartala',
  'Uttar Pradesh':
    'Lucknow, Kanpur, Noida, Ghaziabad, Agra, Varanasi, Prayagraj, Meerut, Bareilly, Aligarh, Gorakhpur, Jhansi, Saharanpur, Moradabad, Firozabad, Mathura, Ayodhya, Muzaffarnagar, Shahjahanpur, Rampur, Etawah, Greater Noida, Sultanpur, Mirzapur',
  Uttarakhand: 'Dehradun, Haridwar, Haldwani, Roorkee, Rishikesh, Kashipur, Rudrapur, Nainital, Pithoragarh',
  'West Bengal':
    'Kolkata, Howrah, Durgapur, Asansol, Siliguri, Kharagpur, Malda, Bardhaman, Jalpaiguri, Bankura, Darjeeling, Haldia, Krishnanagar',
}

/** All cities, grouped by state. */
export const cities: CityEntry[] = Object.entries(STATES)
  .flatMap(([state_name, names], state) =>
    names.split(', ').map(city_name => ({state_id: state + 1, state_name, city_name})),
  )
  .map((city, index) => ({
    id: index + 1,
    city_id: index + 1,
    location_id: 1001 + index,
    loc_string: `${city.city_name}, ${city.state_name}, India`,
    selected: false,
    ...city,
  }))

/**
 * Compares the exact spelling and returns the first match, or undefined for an unknown name. The
 * lists built from it replace undefined with an empty array inside flatMap, so a misspelt name
 * drops out silently instead of leaving a hole.
 */
export const cityNamed = (name: string) => cities.find(({city_name}) => city_name === name)

/** The most popular first. */
export const popularCities =
  'Mumbai, New Delhi, Bengaluru, Hyderabad, Chennai, Kolkata, Pune, Jaipur, Ahmedabad, Lucknow, Indore, Kochi, Nagpur, Chandigarh, Bhopal, Coimbatore, Visakhapatnam, Bhubaneswar'
    .split(', ')
    .flatMap(name => cityNamed(name) ?? [])
